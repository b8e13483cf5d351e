import isEqual from 'fast-deep-equal';
import { call, put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, type RequestOutcome, runWithLoading, showBanner, showFailure } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import * as homeActions from '@/store/actions/homeActions';
import type { ActionOf } from '@/store/appAction';
import { mergeEditedFields } from '@/store/edits/mergeEdits';
import { parseHomes } from '@/store/protocol/recordParsers';
import type { RootState } from '@/store/rootState';
import { getHomeId, getHomeIdFields, isHome } from '@/store/slices/listHome';
import type { ApiResult, HomeRecord, Id } from '@/store/types';
import { commonStrings, homeStrings } from '@/strings';
import { uploadPicture } from '../account/uploadPicture';
import { requestAndDispatch, whileSignedIn } from '../effects';
import { handleHomeDeleted } from './handleHomeDeleted';

/** Refreshes the list of homes. If that fails, the list stays as it was and no error is shown. */
export function* refreshList({ payload }: ActionOf<'REFRESH_LIST_HOME'>) {
  const known: HomeRecord[] = yield select(({ listHome }: RootState) => listHome);
  try {
    const { refreshListHomeSuccess, refreshListHomeFailed } = homeActions;
    yield* requestAndDispatch(
      connection.getListHome,
      refreshListHomeSuccess,
      refreshListHomeFailed,
      // A response without a list counts as a failure, because it doesn't show which homes still exist.
      (response) => isOk(response) && Array.isArray(response.data),
    );
    yield* closeDeletedHome(known);
  } finally {
    // Called even if another refresh cancels this one, because the list still shows its spinner.
    payload?.onDoneRefresh?.();
  }
}

/** Closes the current home if another user has deleted it, even if that happened while the app was closed. */
function* closeDeletedHome(previousHomes: HomeRecord[]) {
  const { listHome, homeStatus }: RootState = yield select();
  const isOpen = (home: HomeRecord) => isHome(home, homeStatus.current_home_id);
  const home = previousHomes.find(isOpen);
  if (!home || listHome.some(isOpen)) return;
  leaveDeletedHome(home);
}

function leaveDeletedHome(home: HomeRecord, close?: () => void): void {
  handleHomeDeleted(getHomeId(home) as Id, close);
  showBanner(homeStrings.homeNotListed(home.name ?? ''), { type: 'warning' });
}

export const addHome = whileSignedIn(function* ({ payload }: ActionOf<'ADD_HOME'>) {
  try {
    const home: HomeRecord = yield* uploadPicture(payload);
    const response: RequestOutcome = yield call(runWithLoading, () => createHome(home), { failed: '' });
    if (response.isDone) {
      yield put(homeActions.addHomeSuccess(response.data));
      showBanner(homeStrings.successAddHome);
      // The user may have left the form before the response arrived.
      if (navigation.currentKey() === 'addHome') navigation.back();
      return;
    }
    if (isDomainTaken(response)) showBanner(commonStrings.errorAddHome2, { type: 'error' });
    else showFailure(response, homeStrings.errorAddHome);
  } catch {}
  yield put(homeActions.addHomeFailed());
});

const isDomainTaken = ({ data }: ApiResult) => !!data?.error?.domain;

async function createHome(home: HomeRecord): Promise<ApiResult> {
  const response = await connection.addHome(home);
  const createdHome = isDomainTaken(response) && (await findCreatedHome(home));
  return createdHome ? updateCreatedHome(createdHome, home) : response;
}

/**
 * Finds the home that an earlier attempt has already added, although the response got lost. This home has no hub and
 * isn't in the list yet.
 */
async function findCreatedHome({ domain }: HomeRecord): Promise<HomeRecord | undefined> {
  const { listHome } = connection.getStore().getState();
  const isNew = (home: HomeRecord) =>
    !home.hcs?.length && !listHome.some((known) => isHome(known, getHomeId(home)));
  return (await fetchHomes())?.find((home) => home.domain === domain && isNew(home));
}

/**
 * Updates the home that an earlier attempt has added, because the user may have edited the form since. Leaves out the
 * domain, which can't be changed.
 */
async function updateCreatedHome(
  createdHome: HomeRecord,
  form: HomeRecord & { mac?: string },
): Promise<ApiResult> {
  const { domain: _domain, mac: _mac, ...fields } = form;
  const home = { ...fields, ...getHomeIdFields(createdHome) };
  const response = await connection.editHome(home);
  return { ...response, data: { ...createdHome, ...home } };
}

export const editHome = whileSignedIn(function* ({ payload }: ActionOf<'EDIT_HOME'>) {
  const { data, opened, onDoneEdit } = payload;
  try {
    const edited: HomeRecord = yield* uploadPicture(data);
    const response: RequestOutcome = yield call(runWithLoading, () => sendEdits(edited, opened), {
      failed: '',
    });
    if (response.isDone) {
      yield put(homeActions.editHomeSuccess(response.data));
      onDoneEdit?.();
      showBanner(homeStrings.successEditHome);
      return;
    }
    if (response.isGone) leaveDeletedHome(opened, onDoneEdit);
    else showFailure(response, commonStrings.errorEditHome);
  } catch {}
  yield put(homeActions.editHomeFailed());
});

/** Saves the user's edits. The response's `data` is the edited home. */
async function sendEdits(edited: HomeRecord, opened: HomeRecord): Promise<ApiResult> {
  const home = await mergeIntoNewest(edited, opened);
  if (!home) return { success: false, isGone: true };
  return { ...(await connection.editHome(home)), data: home };
}

/**
 * Fetches the latest record of the home and applies the user's edits to it. The record in the store may be outdated,
 * because the phone isn't notified when another user changes a home that isn't open. Resolves to undefined if the home
 * was deleted.
 */
async function mergeIntoNewest(edited: HomeRecord, opened: HomeRecord): Promise<HomeRecord | undefined> {
  const homes = await fetchHomes();
  // Without a list, it is unknown whether the home still exists.
  if (!homes) return { ...edited, ...getHomeIdFields(opened) };
  const newest = homes.find((home) => isHome(home, getHomeId(opened)));
  if (!newest) return undefined;
  const home = mergeEditedFields(opened, edited, newest);
  // `edited` has the time zone of its own address. Another user may have moved the home meanwhile.
  const hasMoved = !isEqual(getLocation(home), getLocation(edited));
  // The cloud's list may not contain any time zones.
  const timezone = hasMoved ? newest.timezone : (home.timezone ?? edited.timezone);
  return { ...home, timezone, ...getHomeIdFields(opened) };
}

const getLocation = ({ address_info }: HomeRecord) => address_info?.geometry?.location;

async function fetchHomes(): Promise<HomeRecord[] | undefined> {
  const { success, data } = await connection.getListHome().catch((): ApiResult => ({ success: false }));
  return success && Array.isArray(data) ? parseHomes(data) : undefined;
}

export function* deleteHome({ payload }: ActionOf<'DELETE_HOME'>) {
  const id = getHomeId(payload) as Id;
  const response: RequestOutcome = yield call(runWithLoading, () => connection.deleteHome(id), {
    done: homeStrings.successDeleteHome,
  });
  if (response.isDone) {
    payload.onDoneEdit?.();
    handleHomeDeleted(id);
    return;
  }
  yield put(homeActions.deleteHomeFailed());
}
