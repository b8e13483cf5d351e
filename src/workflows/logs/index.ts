import { select } from 'redux-saga/effects';
import { connection } from '@/connection';
import * as eventLogActions from '@/store/actions/eventLogActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { EventsState } from '@/store/slices/events';
import type { LogOption } from '@/store/slices/pagedLog';
import type { ApiResult, Id } from '@/store/types';
import { whileHomeOpen } from '../effects';
import { loadPage } from '../pagedList';

type PageAction = ActionOf<`${'GET' | 'LOAD_MORE'}_LOG_${'ACCOUNT' | 'HC' | 'RULE' | 'DEVICES' | 'DEVICE'}`>;

/** Loads the page that one of the current home's logs has requested. */
const pageLoader = (
  name: keyof EventsState,
  ask: (body: LogOption & { home_id: Id }) => Promise<ApiResult>,
  succeeded: (data: ApiResult['data']) => AppAction,
  failed: () => AppAction,
) =>
  whileHomeOpen(function* ({ payload }: PageAction) {
    const home_id: Id = yield select(({ homeStatus }: RootState) => homeStatus.current_home_id);
    yield* loadPage({
      list: ({ events }: RootState) => events[name],
      ask: (option: LogOption) => ask({ ...option, home_id }),
      succeeded,
      failed,
      onDone: typeof payload === 'function' ? payload : payload?.onDone,
    });
  });

export const loadAccountLog = pageLoader(
  'logAccount',
  connection.getLogAccount,
  eventLogActions.getLogAccountSuccess,
  eventLogActions.getLogAccountFailed,
);
export const loadHcLog = pageLoader(
  'logHc',
  connection.getLogHc,
  eventLogActions.getLogHcSuccess,
  eventLogActions.getLogHcFailed,
);
export const loadRuleLog = pageLoader(
  'logRule',
  connection.getLogRule,
  eventLogActions.getLogRuleSuccess,
  eventLogActions.getLogRuleFailed,
);
export const loadDevicesLog = pageLoader(
  'devices',
  connection.getLogDevices,
  eventLogActions.getLogDevicesSuccess,
  eventLogActions.getLogDevicesFailed,
);
export const loadDeviceLog = pageLoader(
  'device',
  connection.getLogDevices,
  eventLogActions.getLogDeviceSuccess,
  eventLogActions.getLogDeviceFailed,
);
