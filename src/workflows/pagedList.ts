import { put, select } from 'redux-saga/effects';
import { isOk } from '@/handles/feedback';
import type { OnPageLoaded } from '@/store/actions/creators';
import type { AppAction } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { PagedLog } from '@/store/slices/pagedLog';
import type { ApiResult } from '@/store/types';
import { requestWhileSignedIn } from './effects';

interface PageRequest<Option extends { page: number }> {
  list: (state: RootState) => PagedLog<unknown, Option>;
  ask: (option: Option) => Promise<ApiResult>;
  succeeded: (data: ApiResult['data']) => AppAction;
  failed: () => AppAction;
  onDone?: OnPageLoaded;
}

/** Fetches the page that the list has just requested. */
export function* loadPage<Option extends { page: number }>({
  list,
  ask,
  succeeded,
  failed,
  onDone,
}: PageRequest<Option>) {
  const { option, optionRes, loading, loadMore }: PagedLog<unknown, Option> = yield select(list);
  if (loading && loadMore) {
    // The first page is still loading, with a request of its own.
    onDone?.();
    return;
  }
  if (optionRes.totalPage && optionRes.totalPage < option.page) {
    yield put(failed());
    onDone?.(true);
    return;
  }
  let result = failed();
  try {
    const answer: ApiResult | undefined = yield* requestWhileSignedIn(() => ask(option));
    if (answer && isOk(answer)) result = succeeded(answer.data);
  } catch {}
  // A refresh doesn't cancel the request for a further page, so an outdated response has to be discarded here.
  const { option: wanted }: PagedLog<unknown, Option> = yield select(list);
  if (wanted.page === option.page) yield put(result);
  onDone?.();
}
