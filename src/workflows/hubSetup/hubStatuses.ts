import { connection } from '@/connection';
import { hasSucceeded } from '@/handles/feedback';
import { getStatusHcsFailed, getStatusHcsSuccess } from '@/store/actions/hcConfigActions';
import type { ActionRecord } from '@/store/types';
import { askAndReport } from '../effects';

/** How each hub of a home is linked. */
export const getStatusHcs = ({ payload }: ActionRecord) =>
  askAndReport(() => connection.getStatusHcs(payload), getStatusHcsSuccess, getStatusHcsFailed, hasSucceeded);
