/*
 * Drives the notification workflows through a running app and a simulated cloud, and checks the
 * paged list, its reloads, the read marks and the firmware banners. The list tests begin with
 * `openList`, which replaces the cloud's notifications, signs in and loads page 1. They then
 * dispatch actions through `run`, whose promise settles when the workflow calls `onDone`, and
 * compare the store with the requests that the cloud received. The banner test needs no sign-in
 * and dispatches the hub's report directly.
 */
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { HUB_MAC } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { appStateChange } from '@/store/actions/appActions';
import type { OnPageLoaded } from '@/store/actions/creators';
import * as notificationActions from '@/store/actions/notificationActions';
import type { AppAction } from '@/store/appAction';
import { commonStrings } from '@/strings';

const phone = setUpPhoneWithCloud();

/** Signs in a user who has three pages of notifications, 70 in all, and loads the first page. */
async function openList() {
  // The sample is taken before the array is emptied. Each copy then differs from it only by its
  // id.
  const [sample] = phone.cloud.notifications;
  phone.cloud.notifications.length = 0;
  // At 30 per page, 70 notifications give pages of 30, 30 and 10, so the last page is shorter than
  // the others.
  for (let id = 1; id <= 70; id++) phone.cloud.notifications.push({ ...sample, id });
  const app = await phone.signIn();
  const list = () => app.state().notifi.notifi;
  // Counts the requests since the phone was set up. Tests therefore compare it with an earlier
  // count instead of a fixed number.
  const asked = () => phone.cloud.requests.filter(({ path }) => path === '/notify/list').length;
  const run = (create: (onDone: OnPageLoaded) => AppAction) =>
    new Promise<boolean | undefined>((onDone) => app.dispatch(create(onDone)));
  await run(notificationActions.getListNotification);
  return { app, list, asked, run };
}

test('loads the notifications page by page up to the last page', async () => {
  const { list, asked, run } = await openList();
  await run(notificationActions.loadMoreListNotification);
  // Page 3 gets one unreadable answer. The page number has to stay at 2, so that the next attempt
  // asks for page 3 again and leaves no gap in the ids.
  phone.cloud.answer('/notify/list', '<html>', 1);
  await run(notificationActions.loadMoreListNotification);
  expect(list()).toMatchObject({ option: { page: 2 }, loadMore: false });
  await run(notificationActions.loadMoreListNotification);
  expect(list().data.map(({ id }) => id)).toEqual(Array.from({ length: 70 }, (_, index) => index + 1));

  // Page 3 was the last one, so `onDone` receives true without another request.
  const before = asked();
  expect(await run(notificationActions.loadMoreListNotification)).toBe(true);
  expect(list().option.page).toBe(3);
  expect(asked()).toBe(before);
});

test('a page that arrives after a refresh is discarded', async () => {
  const { list, run } = await openList();
  const release = phone.cloud.hold('/notify/list');
  const late = run(notificationActions.loadMoreListNotification);
  // The request for page 2 must be on its way before the refresh starts. Otherwise no old page
  // would arrive late.
  await waitUntil(() => phone.cloud.requests.some(({ query }) => query.page === '2'));
  const refreshed = run(notificationActions.getListNotification);
  release();
  await Promise.all([late, refreshed]);
  // Had the late page been added, the list would hold 60 entries instead of 30.
  expect(list().data.map(({ id }) => id)).toEqual(Array.from({ length: 30 }, (_, index) => index + 1));
});

test('an alarm that arrives in the background is in the list when the user returns', async () => {
  const { app, list } = await openList();
  app.dispatch(appStateChange('APP_STATE_BACKGROUND'));
  // The list is still at page 1, so `reloadAfterReturn` reloads it and finds the new id 71 at the
  // front.
  phone.cloud.notifications.unshift({ ...phone.cloud.notifications[0], id: 71 });
  app.dispatch(appStateChange('APP_STATE_FOREGROUND'));
  await waitUntil(() => list().data[0].id === 71);
});

test("requesting the next page doesn't replace a first page that is still loading", async () => {
  const { list, asked, run } = await openList();
  const before = asked();
  // The refresh isn't awaited, so the next call meets a first page that is still loading. One
  // request in total shows that this call sent none.
  const refreshed = run(notificationActions.getListNotification);
  await run(notificationActions.loadMoreListNotification);
  await refreshed;
  expect(asked()).toBe(before + 1);
  expect(list()).toMatchObject({ option: { page: 1 }, loading: false, loadMore: false });

  // Two calls in a row add page 2 only once: 60 entries, not 90.
  void run(notificationActions.loadMoreListNotification);
  await run(notificationActions.loadMoreListNotification);
  expect(list().data.map(({ id }) => id)).toEqual(Array.from({ length: 60 }, (_, index) => index + 1));
});

test('marks one notification as read, or all of them', async () => {
  const { app, list } = await openList();
  const unread = () => list().data.filter(({ is_read }) => !is_read).length;
  // The ids start at 1, so index 3 is the notification with the id 4. One of 30 becomes read,
  // which leaves 29.
  app.dispatch(notificationActions.notificationReadNotifi(list().data[3]));
  await waitUntil(() => unread() === 29);
  app.dispatch(notificationActions.notificationReadNotifi());
  await waitUntil(() => unread() === 0);
  // Without a payload, `markRead` sends an empty list of ids, which stands for all notifications.
  expect(phone.cloud.sentTo('/notify/is-read')).toEqual([
    { is_read: 1, ids: [4] },
    { is_read: 1, ids: [] },
  ]);
});

const HUB_NAME = 'HC_00.01';

// The state can be a number or a numeric string, because the workflow converts it with `Number`.
// "processing" ignores it, and "complete" with 0 matches no case, so no banner appears.
test.each([
  ['processing', 0, commonStrings.statusHcUpdatingFirmware(HUB_NAME)],
  ['complete', 1, commonStrings.statusHcUpdateFirmwareDownloading(HUB_NAME)],
  ['complete', '2', commonStrings.statusHcUpdateFirmwareSuccess(HUB_NAME)],
  ['complete', '3', commonStrings.statusHcUpdateFirmwareFailed(HUB_NAME)],
  ['complete', 0, undefined],
])(
  'shows the right banner when a hub reports its update as "%s" with the state %s',
  async (type, state, title) => {
    const app = await phone.start();
    app.dispatch({ type: 'OTA_NOTIFICATION', payload: { machc: HUB_MAC, type, state } });
    expect(app.banners).toEqual(title ? [{ title, autoHide: true, timeDissmiss: 4000 }] : []);
  },
);
