import { connection } from '@/connection';
import { hasSucceeded } from '@/handles/feedback';
import { getStatusHcsFailed, getStatusHcsSuccess } from '@/store/actions/hcConfigActions';
import type { ActionOf } from '@/store/appAction';
import { requestAndDispatch } from '../effects';

/** Loads how each hub of a home is connected. */
export const getStatusHcs = ({ payload }: ActionOf<'GET_STATUS_HCS'>) =>
  requestAndDispatch(
    () => connection.getStatusHcs(payload),
    getStatusHcsSuccess,
    getStatusHcsFailed,
    hasSucceeded,
  );
