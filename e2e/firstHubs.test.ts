/*
 * Tests a home whose hub is of the first generation and is reached directly through its own
 * broker. A fake hub runs beside the fake cloud, and the browser is started with a rule that leads
 * the hub's usual port to the fake one. The tests report changes from the hub, tap tiles and read
 * the commands that the hub has received. Before each test the home's first hub is marked as
 * version 1.
 */
import { FakeHcV1Hub } from '@tests/peers/fakeHcV1Hub';
import { settings } from '@/platform/environment/settings';
import { BROKER_PASSWORD } from '../scripts/build.mjs';
import { button, PHONE, startAppWithCloud } from './app';

/** Time after a tap in which the tile ignores the next one. */
const DOUBLE_TAP_MS = 500;

let hub: FakeHcV1Hub;
const run = startAppWithCloud(async () => {
  settings.hubBrokerPassword = BROKER_PASSWORD;
  hub = await FakeHcV1Hub.startAt('127.0.0.1', run.cloud.home.token_key, true);
  // The curtain is a copy of the second device in the hub's list, with its own identity, type and
  // name.
  const curtain = { devid: '2b3c', mac: '00:11:2b:3c', type: 4, name: 'Curtain' };
  hub.lists.dev.push({ ...hub.lists.dev[1], ...curtain });
  return ['--ignore-certificate-errors', `MAP 127.0.0.1:1883 127.0.0.1:${hub.port}`];
});
beforeEach(() => {
  run.cloud.home.config.hcs[0].hc_version = 1;
});
// The hub is undefined if the setup failed before it was started.
afterAll(() => hub?.stop());

test('a home with a first-generation hub works without the internet', async () => {
  const { app, cloud } = run;
  const storage = { configReducer: JSON.stringify({ typeConnection: 'auto' }) };
  const page = await app.signIn(cloud.anna, await app.open(PHONE, storage));
  await button(page, cloud.home.name).click();
  await button(page, /^Dimmer/).waitFor();
  // From here on, commands and states can travel only through the hub.
  await cloud.goOffline();
  hub.change('6', { state: 'off' });
  await button(page, 'Lamp, Living room, Off').click();
  await button(page, 'Lamp, Living room, On').waitFor();
  expect(hub.commands.at(-1)).toMatchObject(['$dev=set', { dev: [{ devid: '6', val: { state: 'on' } }] }]);
  hub.change('6', { state: 'off' });
  await button(page, 'Lamp, Living room, Off').waitFor();

  // After a reload, all states are unknown: the cloud is offline, and the hub reports a state only when it changes.
  await page.waitForFunction(`Object.keys(localStorage).some((key) => key.endsWith('rooms'))`);
  // The reload must wait until the rooms are stored, because the offline cloud cannot deliver them
  // again.
  await page.reload();
  // The name is matched without a state, as none is known yet. A tap in that condition must switch
  // the lamp on.
  await button(page, /^Lamp, Living room/).click();
  await button(page, 'Lamp, Living room, On').waitFor();
  await cloud.goOnline();
});

test('a dimmer at level 0 can be switched on through a first-generation hub', async () => {
  const { app, cloud } = run;
  cloud.home.states.set('02:aa:00:00:00:01_zigbee-2b3c-1', {
    OpenClose: { open: true },
    Level: { level: 40 },
  });
  const storage = { configReducer: JSON.stringify({ typeConnection: 'auto' }) };
  const page = await app.signIn(cloud.anna, await app.open(PHONE, storage));
  await button(page, cloud.home.name).click();

  await button(page, /^Dimmer/).waitFor();
  hub.change('1a2b', { state: 'off', level: '0' });
  await button(page, /^Dimmer.* Off$/).click();
  const power = page.getByRole('switch', { name: 'On/Off' });
  await power.click();
  await page.getByRole('status').getByText('On', { exact: true }).waitFor();
  await power.click();
  await page.getByRole('status').getByText('Off', { exact: true }).waitFor();
  await page.keyboard.press('Escape');

  // The hub's scale runs against the usual one here: level 0 is shown as opened and 99 as closed.
  for (const end of ['0', '99']) {
    hub.change('2b3c', { state: 'off', level: end });
    await button(page, end === '0' ? /^Curtain.* Opened$/ : /^Curtain.* Closed$/).waitFor();
    // A level of -1 stands for no known position, so the tile must not show it as a number. The 40
    // that appears after the tap is the level given to the cloud above.
    hub.change('2b3c', { state: 'on', level: '-1' });
    await button(page, /^Curtain.* Unknown$/).click();
    await button(page, /^Curtain.* 40$/).waitFor();
    await page.waitForTimeout(DOUBLE_TAP_MS);
    await button(page, /^Curtain.* 40$/).click();
    // Counted before the tap, so that the loop waits for a new command. In the second round the
    // last command could otherwise be the equal one from the first.
    const commandCount = hub.commands.length;
    await button(page, 'Stop').click();
    while (hub.commands.length === commandCount) await page.waitForTimeout(50);
    expect(hub.commands.at(-1)).toMatchObject([
      '$dev=set',
      { dev: [{ devid: '2b3c', val: { state: 'stop' } }] },
    ]);
    // Closes the curtain's controls, so that the next round starts from the tile again.
    await page.keyboard.press('Escape');
  }
});
