import { select } from 'redux-saga/effects';
import { connection } from '@/connection';
import * as eventLogActions from '@/store/actions/eventLogActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { EventsState } from '@/store/slices/events';
import type { LogQuery } from '@/store/slices/pagedLog';
import type { ApiResult, Id } from '@/store/types';
import { whileHomeOpen } from '../effects';
import { loadPage } from '../pagedList';

type PageAction = ActionOf<`${'GET' | 'LOAD_MORE'}_LOG_${'ACCOUNT' | 'HC' | 'RULE' | 'DEVICES' | 'DEVICE'}`>;

/** Creates a workflow that loads the first or the next page of one of the current home's logs. */
const createPageLoader = (
  name: keyof EventsState,
  request: (body: LogQuery & { home_id: Id }) => Promise<ApiResult>,
  successAction: (data: ApiResult['data']) => AppAction,
  failureAction: () => AppAction,
) =>
  whileHomeOpen(function* ({ payload }: PageAction) {
    const home_id: Id = yield select(({ homeStatus }: RootState) => homeStatus.current_home_id);
    yield* loadPage({
      list: ({ events }: RootState) => events[name],
      request: (option: LogQuery) => request({ ...option, home_id }),
      successAction,
      failureAction,
      onDone: typeof payload === 'function' ? payload : payload?.onDone,
    });
  });

export const loadAccountLog = createPageLoader(
  'logAccount',
  connection.getLogAccount,
  eventLogActions.getLogAccountSuccess,
  eventLogActions.getLogAccountFailed,
);
export const loadHcLog = createPageLoader(
  'logHc',
  connection.getLogHc,
  eventLogActions.getLogHcSuccess,
  eventLogActions.getLogHcFailed,
);
export const loadRuleLog = createPageLoader(
  'logRule',
  connection.getLogRule,
  eventLogActions.getLogRuleSuccess,
  eventLogActions.getLogRuleFailed,
);
export const loadDevicesLog = createPageLoader(
  'devices',
  connection.getLogDevices,
  eventLogActions.getLogDevicesSuccess,
  eventLogActions.getLogDevicesFailed,
);
export const loadDeviceLog = createPageLoader(
  'device',
  connection.getLogDevices,
  eventLogActions.getLogDeviceSuccess,
  eventLogActions.getLogDeviceFailed,
);
