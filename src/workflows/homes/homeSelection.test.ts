import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeHome } from '@tests/peers/fakeHome';
import { ok } from '@tests/peers/peer';
import { type RunningApp, setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { connection } from '@/connection';
import * as links from '@/platform/phone/links';
import { notifyWhenHadNewFwHC } from '@/store/actions/authActions';
import { selectHome } from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { RootState } from '@/store/rootState';
import type { HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';

/** How long the test waits for the app to store the home's configuration, which takes a second. */
const SAVED_MS = 1200;

const phone = setUpPhoneWithCloud();
afterEach(stopFakeClock);

/** Adds a second home to the account. Returns the app and its record of that home. */
async function withSecondHome(change: (home: FakeHome) => void): Promise<[RunningApp, HomeRecord]> {
  const home = new FakeHome(96, 'Second home');
  change(home);
  phone.cloud.homes.push(home);
  home.addPeer(phone.cloud);
  const app = await phone.signIn();
  return [app, app.state().listHome[1]];
}

test('opening a home without a hub disconnects the previous home', async () => {
  const [app, second] = await withSecondHome(({ config }) => config.hcs.splice(0));
  app.screens.push('listHome');
  app.dispatch(selectHome(second));
  expect(app.screens.at(-1)).toBe('tabbar');
  phone.cloud.home.edit('floors', [{ name: 'Attic' }]);
  await phone.waitUntilStored();
  expect(app.state().homeConfig.floors.map(({ name }) => name)).not.toContain('Attic');
  expect(connection._curentHomeId).toBe(96);
  const opened = app.screens.length;
  app.dispatch(selectHome(second));
  expect(app.screens).toHaveLength(opened);
});

test('choosing a home returns from the list of homes to the home screen', async () => {
  const [app, second] = await withSecondHome(() => {});
  app.screens.push('listHome');
  app.dispatch(selectHome(second, true));
  expect(app.screens.slice(-2)).toEqual(['listHome', 'tabbar']);
  await waitUntil(() => app.state().homeConfig.devices.length);
  expect(app.state().homeStatus.home_name).toBe('Second home');
});

test('a home with an inactive hub isn’t opened', async () => {
  const [app, second] = await withSecondHome(({ config }) => {
    config.hcs[0].is_active = 0;
  });
  app.screens.push('listHome');
  app.dispatch(selectHome(second));
  expect(app.screen.dialog).toMatchObject({ title: 'Warning', message: 'HC is inactive' });
  expect(app.screens.at(-1)).toBe('listHome');
  await phone.waitUntilStored();

  const next = await phone.start();
  await waitUntil(() => next.screen.dialog);
  expect(next.screens).toEqual(['loadingInitial', 'listHome']);
});

test('the next start opens the home with the devices stored on the phone', async () => {
  await phone.signIn();
  await phone.cloud.settle();
  await new Promise((resolve) => setTimeout(resolve, SAVED_MS));

  const next = await phone.start();
  const shown = await new Promise<RootState>((resolve) => {
    const { push } = next.screens;
    next.screens.push = (key) => {
      if (key === 'tabbar') resolve(next.state());
      return push.call(next.screens, key);
    };
  });
  expect(shown.homeConfig.devices.length).toBeGreaterThan(0);
});

test.each([
  [8000, []],
  [30_000, [homeStrings.homeNotLoaded('Second home')]],
])('a notice appears if a home takes more than ten seconds to load (%i ms)', async (ms, titles) => {
  const [app, second] = await withSecondHome(() => {});
  await phone.cloud.settle();
  startFakeClock();
  const before = app.banners.length;
  const release = phone.cloud.hold(API_TYPES.GET_CONFIG_BY_HOME);
  app.dispatch(selectHome(second));
  await jest.advanceTimersByTimeAsync(ms);
  release();
  await waitUntil(() => app.state().homeConfig.devices.length);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(app.banners.slice(before).map(({ title }) => title)).toEqual(titles);
});

test('ignoring a firmware update for the hub hides it until the next version', async () => {
  const openLink = jest.spyOn(links, 'openLink');
  const [app, second] = await withSecondHome(() => {});
  const home = { ...second, hc_auto_ota: '0' };
  app.dispatch({ type: 'REFRESH_LIST_HOME_SUCCESS', payload: [home] });
  const release = (id: number) =>
    phone.cloud.answer('/mac/get-latest-firmware-version', ok({ id, name: '1.0.18' }));
  release(5);
  startFakeClock();
  const select = async () => {
    app.screen.dialog = undefined;
    app.state().ota.dataFW && app.dispatch({ type: 'GET_LAST_FW_HC_SUCCESS', payload: undefined });
    app.dispatch(selectHome(home));
    await waitUntil(() => app.state().ota.dataFW);
    expect(app.screen.dialog).toBeUndefined();
    await jest.advanceTimersByTimeAsync(1000);
    return app.screen.dialog;
  };

  expect(await select()).toMatchObject({ title: 'Notification', width: 320 });
  app.press('View detail');
  jest.advanceTimersByTime(220);
  expect(openLink).toHaveBeenCalledWith('tavin://tabbar/tab_5/updateFirmwareHC?home_id=96');

  await select();
  app.press('Ignore');
  jest.advanceTimersByTime(220);
  expect(await select()).toBeUndefined();

  // The hubs of another home may have different firmware.
  release(31);
  await select();
  app.press('Ignore');
  jest.advanceTimersByTime(220);
  release(5);
  expect(await select()).toBeUndefined();

  app.dispatch(notifyWhenHadNewFwHC({ enable: false, firmware: 4 }));
  expect(await select()).toBeDefined();
});
