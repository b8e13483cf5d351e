import { HUB_PASSWORD } from '../scripts/build.mjs';
import { settings } from '../src/platform/environment/settings';
import { FakeHcV1Hub } from '../tests/peers/fakeHcV1Hub';
import { appWithCloud, button, PHONE } from './app';

let hub: FakeHcV1Hub;
const run = appWithCloud(async () => {
  settings.hubBrokerPassword = HUB_PASSWORD;
  hub = await FakeHcV1Hub.at('127.0.0.1', run.cloud.home.token_key, true);
  return ['--ignore-certificate-errors', `MAP 127.0.0.1:1883 127.0.0.1:${hub.port}`];
});
beforeEach(() => {
  run.cloud.home.config.hcs[0].hc_version = 1;
});
afterAll(() => hub?.stop());

test('a home with a first-generation hub works without the internet', async () => {
  const { app, cloud } = run;
  const storage = { configReducer: JSON.stringify({ typeConnection: 'auto' }) };
  const page = await app.signIn(cloud.anna, await app.open(PHONE, storage));
  await button(page, cloud.home.name).click();
  await button(page, /^Dimmer/).waitFor();
  await cloud.goOffline();
  hub.change('6', { state: 'off' });
  await button(page, 'Lamp, Living room, Off').click();
  await button(page, 'Lamp, Living room, On').waitFor();
  expect(hub.commands.at(-1)).toMatchObject(['$dev=set', { dev: [{ devid: '6', val: { state: 'on' } }] }]);
  hub.change('6', { state: 'off' });
  await button(page, 'Lamp, Living room, Off').waitFor();

  // Started anew, the app knows no states, and nobody could tell them.
  await page.waitForFunction(`Object.keys(localStorage).some((key) => key.endsWith('rooms'))`);
  await page.reload();
  await button(page, /^Lamp, Living room/).click();
  await button(page, 'Lamp, Living room, On').waitFor();
  await cloud.goOnline();
});
