/*
 * Sends notifications from the fake cloud to the app in a browser and checks what the user sees
 * before and after a tap. `openHome` has to finish first: it replaces the page's `Notification`
 * class, signs in and waits until the cloud knows the browser. After that, `cloud.notify` makes
 * the page create a notification, which `tapNotification` finds in `window.lastNotification`. The
 * cloud behind `run` is shared by the test and its helpers, so tests change its data directly.
 */
import { addSampleCamera, sampleCamera } from '@tests/peers/sampleCamera';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { dashboardStrings } from '@/strings';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

/** Keeps the newest notification for `tapNotification`, because the system shows it outside the page. */
const recordNotificationsScript = `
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
  // The replacement lasts until the next page load, so it goes in after the app has been opened
  // and before the sign-in that leads to notifications.
  await page.evaluate(recordNotificationsScript);
  await app.signIn(cloud.anna, page);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Dashboard' }).waitFor();
  // Callers send notifications as soon as this returns, and a browser that isn't registered yet
  // would miss them.
  await waitUntil(() => cloud.pushIds.size === 1);
  return page;
}

test("an alarm covers the app until the user holds down the alarm's button", async () => {
  const { cloud } = run;
  // The alarm below carries the same `ruleid`, which links it to this rule.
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

  // Unlike the greeting, the alarm isn't tapped: it has to appear over the app by itself.
  cloud.notify({ title: 'Alarm', body: 'Intruder', data: { source: 'hc', type: 'security', ruleid: '77' } });
  await page.getByText('Alarm', { exact: true }).waitFor();
  await button(page, dashboardStrings.pressAndHoldToDeactive).hover();
  await page.mouse.down();
  // The button stays down until the alarm is gone. Releasing it earlier would turn the hold into a
  // short press.
  await page.getByText('Alarm', { exact: true }).waitFor({ state: 'detached' });
  await page.mouse.up();
});

test('a notification that arrives while the list is open is in the list and on the bell', async () => {
  const { cloud } = run;
  // With the older notifications read, the unread mark on the bell at the end can come only from
  // the new one.
  for (const notification of cloud.notifications) notification.is_read = 1;
  const page = await openHome();
  await button(page, dashboardStrings.notifi).click();
  await page.getByText('The front door is open').waitFor();
  const body = 'Smoke in the kitchen';
  // The list and the push message are separate in the fake cloud, so the new entry has to be in
  // the list before the page hears of it.
  cloud.notifications.unshift({ id: 3, name: 'Alarm', body, created_at: 1_700_009_600, is_read: 0 });
  cloud.notify({ title: 'Alarm', body });
  await page.getByText(body).waitFor();
  await button(page, 'Back').click();
  await button(page, `${dashboardStrings.notifi}: ${dashboardStrings.unread}`).waitFor();
});

test.each([
  ['phone', PHONE],
  ['tablet', TABLET],
])("on a %s, a tap on a camera's notification opens the camera's video", async (_, viewport) => {
  const { cloud } = run;
  addSampleCamera(cloud.home);
  const page = await openHome(viewport);
  const data = { source: 'hc', devid: [sampleCamera.device?.devid] };
  cloud.notify({ title: 'Gate', body: 'Somebody is there', data });
  await tapNotification(page);
  await button(page, 'Show controls').waitFor();
  await page.getByText('Gate', { exact: true }).last().waitFor();
});
