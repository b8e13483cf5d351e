import { addSampleCamera, sampleCamera } from '@tests/peers/sampleCamera';
import { until } from '@tests/peers/until';
import type { Page } from 'playwright-core';
import { dashboardStrings } from '@/strings';
import { appWithCloud, button, PHONE, TABLET } from './app';

const run = appWithCloud();

/** Keeps the newest notification, so that the test can tap it. The system shows notifications outside the page. */
const keepNotifications = `
  const System = Notification;
  window.Notification = class extends System {
    constructor(...args) { super(...args); window.lastNotification = this; }
  };
`;
const tapNotification = async (page: Page) => {
  await page.waitForFunction('window.lastNotification');
  await page.evaluate('lastNotification.onclick()');
};

/** Opens Anna's home on a phone or tablet that is registered for notifications. */
async function openHome(viewport = PHONE): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.open(viewport);
  await page.context().grantPermissions(['notifications']);
  await page.evaluate(keepNotifications);
  await app.signIn(cloud.anna, page);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Dashboard' }).waitFor();
  await until(() => cloud.phones.size === 1);
  return page;
}

test('a tap on a notification opens the list, and an alarm covers the app until its button is held down', async () => {
  const { cloud } = run;
  cloud.home.config.rules.push({
    ruleid: '77',
    name: 'Intruder',
    type: 2,
    enable: 1,
    in: { devices: [{ devid: cloud.home.config.devices[0].devid }] },
  });
  const page = await openHome();
  cloud.notify({ title: 'Hello', body: 'Your home is fine' });
  await tapNotification(page);
  await page.getByRole('heading', { name: /Notif/ }).waitFor();

  cloud.notify({ title: 'Alarm', body: 'Intruder', data: { source: 'hc', type: 'security', ruleid: '77' } });
  await page.getByText('Alarm', { exact: true }).waitFor();
  await button(page, dashboardStrings.pressAndHoldToDeactive).hover();
  await page.mouse.down();
  await page.getByText('Alarm', { exact: true }).waitFor({ state: 'detached' });
  await page.mouse.up();
});

test.each([
  ['phone', PHONE],
  ['tablet', TABLET],
])("a camera's notification opens the camera's video on a %s", async (_, viewport) => {
  const { cloud } = run;
  addSampleCamera(cloud.home);
  const page = await openHome(viewport);
  const data = { source: 'hc', devid: [sampleCamera.device?.devid] };
  cloud.notify({ title: 'Gate', body: 'Somebody is there', data });
  await tapNotification(page);
  await button(page, 'Show controls').waitFor();
  await page.getByText('Gate', { exact: true }).last().waitFor();
});
