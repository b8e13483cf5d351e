import { call, delay, fork, put, race, select, take } from 'redux-saga/effects';
import { connection } from '@/connection';
import { confirm, showBanner, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { Schema } from '@/platform/environment/brand';
import { openLink } from '@/platform/phone/links';
import * as authActions from '@/store/actions/authActions';
import { getStatusHcs } from '@/store/actions/hcConfigActions';
import * as homeActions from '@/store/actions/homeActions';
import { getListNotification } from '@/store/actions/notificationActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import { isHomeLoading } from '@/store/selectors/homeSelectors';
import type { ConfigState } from '@/store/slices/config';
import { findMasterHub } from '@/store/slices/masterHub';
import type { ApiResult, HomeRecord, Id } from '@/store/types';
import { commonStrings, homeStrings } from '@/strings';
import { cancelledBy, dispatch, isSignedOutScreen, readConfig, requestSafely } from '../effects';

const OFFER_FIRMWARE_AFTER_MS = 1000;
const MAX_WAIT_FOR_DEVICES_MS = 200;
/** Time until a notice says that a home still has no data. Slow hubs need several seconds to respond. */
const LOADING_NOTICE_AFTER_MS = 10_000;

const readHomes = ({ listHome }: RootState) => listHome;
const findHome = (homes: HomeRecord[], homeId: Id | undefined) =>
  homes.find(({ id }) => String(id) === String(homeId));

/** Reopens the last home once the list of homes is loaded. If it isn't in the list, the user has to choose. */
export function* reopenHome() {
  const { current_home_id }: ConfigState = yield select(readConfig);
  const homes: HomeRecord[] = yield select(readHomes);
  const home = findHome(homes, current_home_id);
  try {
    if (home) {
      yield put(homeActions.selectHome(home));
      return;
    }
  } catch {
    // Continue with the list of homes. Otherwise the app would hang on its loading screen, at each start.
  }
  navigation.open('listHome');
  yield put(getListNotification());
}

/** Cancels a workflow when a home is deleted, whether by this user or by another one. */
const whileHomeExists = cancelledBy(actionTypes.DELETE_HOME_SUCCESS);

/** Connects to the selected home. The store has already made it the current one. */
export const selectHome = whileHomeExists(function* ({ payload, backToMain }: ActionOf<'SELECT_HOME'>) {
  const home_id = payload.id as Id;
  // Reloads the notifications, because the store has dropped them together with the previous home.
  yield put(getListNotification());
  const homes: HomeRecord[] = yield select(readHomes);
  const home = findHome(homes, home_id);
  const master = findMasterHub(home?.hcs);
  if (!home || !master) {
    void connection.restoreHome(home_id, homes);
    if (!navigation.isInTabs()) navigation.open('tabbar');
    return;
  }
  if (String(master.is_active) === '0') {
    refuseInactive(home, homes);
    return;
  }
  const restoring = connection.restoreHome(home_id, homes);
  yield put(getStatusHcs({ home_id }));
  if (isSignedOutScreen()) yield* waitForDevices(restoring);
  if (backToMain) navigation.back();
  else navigation.open('tabbar');
  yield fork(warnIfHomeLoading, home);
  if (String(home.hc_auto_ota) === '0') yield race([call(checkFirmware, home_id), take(actionTypes.LOGOUT)]);
});

/** Keeps the loading screen until the stored devices are there, so that the dashboard isn't empty at first. */
function* waitForDevices(restoring: Promise<void>) {
  yield race([restoring, delay(MAX_WAIT_FOR_DEVICES_MS)]);
  // Waits a tick, so that device states that have already been prefetched are in the store, too.
  yield delay(0);
}

/** Shows a notice if the home still has no data. This can happen when the phone opens it for the first time. */
function* warnIfHomeLoading({ name = '' }: HomeRecord) {
  yield delay(LOADING_NOTICE_AFTER_MS);
  const isStillLoading: boolean = yield select(isHomeLoading);
  if (isStillLoading) showBanner(homeStrings.homeNotLoaded(name), { type: 'warning' });
}

function refuseInactive(home: HomeRecord, homes: HomeRecord[]): void {
  // Opens the home, because that disconnects the app from the previous home, whose messages would otherwise appear in
  // this home. The home is passed without its hubs, so that the app doesn't connect to the inactive hub.
  void connection.restoreHome(
    home.id as Id,
    homes.map((one) => (one === home ? { ...one, hcs: [] } : one)),
  );
  showMessage(commonStrings.errorHcInactive, { title: commonStrings.titleWarning });
  // Lets the user choose another home. At the start of the app, the list of homes isn't open yet.
  if (isSignedOutScreen()) navigation.open('listHome');
}

function* checkFirmware(home_id: Id) {
  const response: ApiResult = yield* requestSafely(() => connection.getLatestFirmwareVersion({ home_id }));
  if (!response.success) return;
  yield put(authActions.getLastFwHcSuccess(response.data));
  const firmware: Id | undefined = response.data?.id;
  const { notifyWhenHadNewFwHC: firmwareNotice }: ConfigState = yield select(readConfig);
  if (!firmware || !firmwareNotice) return;
  const { enable, firmware: lastIgnored, ignored = lastIgnored ? [lastIgnored] : [] } = firmwareNotice;
  if (!enable && ignored.includes(firmware)) return;
  yield delay(OFFER_FIRMWARE_AFTER_MS);
  offerFirmware(home_id, firmware, ignored);
}

function offerFirmware(home_id: Id, firmware: Id, ignored: Id[]): void {
  confirm({
    message: commonStrings.haveNewFwHc,
    width: 320,
    cancelText: commonStrings.ignore,
    onCancel: () =>
      dispatch(
        authActions.notifyWhenHadNewFwHC({ enable: false, firmware, ignored: [...ignored, firmware] }),
      ),
    middleButton: { text: commonStrings.installItLast },
    confirmText: commonStrings.viewDetail,
    onConfirm() {
      if (navigation.currentKey() === 'updateFirmwareHC') return;
      openLink(`${Schema}tabbar/tab_5/updateFirmwareHC?home_id=${home_id}`).catch(console.warn);
    },
  });
}
