import { put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { loading, NO_RESPONSE_STATUS, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { NetworkSetupResponse } from '@/store/actions/hcConfigActions';
import * as hcConfigActions from '@/store/actions/hcConfigActions';
import { refreshListHome } from '@/store/actions/homeActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { HcConfigState } from '@/store/slices/hcConfig';
import { getHomeId, isHome } from '@/store/slices/listHome';
import type { HomeRecord, Id } from '@/store/types';
import { hcStrings } from '@/strings';
import { readHubSetup, requestSafely, retryLater, showStoppableLoading, untilSetupStopped } from '../effects';
import { closeHubSetup } from './closeHubSetup';

const MAX_TRIES = 24;

/** Waits until a hub that moved to another network is online again. */
export const checkNetwork = untilSetupStopped(function* ({
  payload,
}: ActionOf<'CONFIG_SET_WIFI_CHECK_WIFI_CODE'>) {
  const setup: HcConfigState = yield select(readHubSetup);
  waitForHub(setup, hcStrings.stoppedWaitingForNetwork);
  const { mac, network_session_config } = getHubIds(payload, setup);
  const { success, data, message } = yield* requestSafely(() =>
    connection.checkHCNetwork({ authorized_code: mac, network_session_config }),
  );
  if (success && data?.connected_internet) yield* succeed(message, setup);
  else yield* tryAgain(hcConfigActions.checkHCNetwork(payload), setup);
});

/** Waits until a new hub is online and has been added to the home. */
export const addHubToHome = untilSetupStopped(function* ({
  payload,
}: ReturnType<ReturnType<typeof getAddHubAction>>) {
  const setup: HcConfigState = yield select(readHubSetup);
  waitForHub(setup, hcStrings.stoppedWaitingForHub);
  const home_id = getHomeId(setup.home);
  const hub = getHubIds(payload, setup);
  const { success, statusCode, message } = yield* requestSafely(() =>
    connection.addMacToHome({ ...hub, home_id }),
  );
  if (success) yield* succeed(message, setup, navigation.back);
  else if (statusCode === NO_RESPONSE_STATUS) yield* tryAgain(getAddHubAction(setup)(payload), setup);
  else {
    const mayHaveBeenAdded = setup.countCheckAuthorizedCode > 1 && !hasHub(setup.home, hub.mac);
    const isKnown = (hub.network_session_config || mayHaveBeenAdded) && (yield* isInHome(hub.mac, home_id));
    // The home has the hub, but the hub may not be online in its new network yet.
    if (isKnown && payload && hub.network_session_config) yield put(hcConfigActions.checkHCNetwork(payload));
    // An earlier try has added the hub, but the response got lost.
    else if (isKnown) yield* succeed(undefined, setup, navigation.back);
    else finish(hcStrings.titleSetupFailed, message || hcStrings.contentConfigWifiFailed, setup);
  }
});

/** Whether the home already has the hub, so that the cloud refuses to add it. */
function* isInHome(mac: string | undefined, home_id: Id | undefined) {
  const { success, data } = yield* requestSafely(connection.getListHome);
  const homes: HomeRecord[] = success && Array.isArray(data) ? data : [];
  const home = homes.find((one) => isHome(one, home_id));
  return hasHub(home, mac);
}

const hasHub = (home: HomeRecord | undefined, mac: string | undefined): boolean =>
  !!home?.hcs?.some((hub) => hub.mac?.toLowerCase() === mac?.toLowerCase());

const waitForHub = (setup: HcConfigState, stoppedText: string) =>
  showStoppableLoading(hcStrings.waitingForHub, () =>
    finish(hcStrings.titleStoppedWaiting, stoppedText, setup),
  );

function* succeed(message: string | undefined, setup: HcConfigState, leaveUnknownScene?: () => void) {
  // Refreshes the list of homes, because the screen that the set-up returns to may show the home's hubs.
  yield put(refreshListHome());
  // A new hub numbers its lists from the beginning, so the cached ones would look newer.
  void connection.reloadHome(getHomeId(setup.home));
  finish(hcStrings.titleConfigComplete, message, setup, leaveUnknownScene);
}

const getHubIds = (response: NetworkSetupResponse | undefined, { infoCurrent }: HcConfigState) => ({
  mac: response?.authorized_code || response?.mac || infoCurrent?.mac,
  network_session_config: response?.wifi_config_code || response?.network_session_config,
});

function getAddHubAction({ typeConnection }: HcConfigState) {
  switch (typeConnection) {
    case 'WIFI':
      return hcConfigActions.setupWifiComplete;
    case 'LAN':
      return hcConfigActions.setupLanComplete;
    case '3G':
      return hcConfigActions.setup3GComplete;
    default:
      return hcConfigActions.setupAddMacComplete;
  }
}

const tryAgain = (retryAction: AppAction, setup: HcConfigState) =>
  retryLater({
    tries: (state) => readHubSetup(state).countCheckAuthorizedCode,
    limit: MAX_TRIES,
    retryAction,
    onGiveUp: () => finish(hcStrings.titleSetupFailed, hcStrings.contentSetupFailedTimeOut, setup),
  });

/** Ends the set-up with a dialog that leads back to the screen where it began. */
function finish(
  title: string,
  message: string | undefined,
  { fromScene }: HcConfigState,
  leaveUnknownScene?: () => void,
): void {
  loading.hide();
  showMessage(message, {
    title,
    onOk() {
      if (fromScene) closeHubSetup(fromScene);
      else leaveUnknownScene?.();
    },
  });
}
