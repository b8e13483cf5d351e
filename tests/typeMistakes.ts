import { connection } from '@/connection';
import { setVibrate } from '@/store/actions/configActions';
import type { AppAction } from '@/store/appAction';
import { useAppSelector } from '@/store/hooks';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { DeviceRecord, HomeRecord } from '@/store/types';
import type { Handler } from '@/workflows/effects';
import { selectHome } from '@/workflows/homes/homeSelection';

// This file never runs. The type check fails if one of these mistakes compiles.

export const actionMistakes = (store: AppStore) => {
  // @ts-expect-error
  setVibrate('yes');
  // @ts-expect-error
  store.dispatch({ type: 'SET_VIBRATE', payload: 'yes' });
  // @ts-expect-error
  store.dispatch({ type: 'SET_VIBRATION', payload: true });
  // @ts-expect-error
  const handler: Handler<ReturnType<typeof setVibrate>> = selectHome;
  return handler;
};

export const connectionMistakes = () => {
  // @ts-expect-error
  connection._canEdit = true;
  // @ts-expect-error
  return connection._currentTokenServer;
};

export const recordMistakes = (device: DeviceRecord, home: HomeRecord) => [
  // @ts-expect-error
  device.roomId,
  // @ts-expect-error
  home.adress_info,
];

export const reducerMistake = (state: { vibrate: boolean }, { type, payload }: AppAction) =>
  // @ts-expect-error
  type === 'SET_VIBRATE' ? payload.length : state.vibrate;

// @ts-expect-error
export const useSortedInPlace = () => useAppSelector(roomsSelector).sort();
