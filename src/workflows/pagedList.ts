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
  request: (option: Option) => Promise<ApiResult>;
  successAction: (data: ApiResult['data']) => AppAction;
  failureAction: () => AppAction;
  onDone?: OnPageLoaded;
}

/** Fetches a page of a list. The reducer has already put the query for this page into the list's `option`. */
export function* loadPage<Option extends { page: number }>({
  list,
  request,
  successAction,
  failureAction,
  onDone,
}: PageRequest<Option>) {
  const { option, optionRes, loading, loadMore }: PagedLog<unknown, Option> = yield select(list);
  if (loading && loadMore) {
    // Ignores a request for the next page while the first page is still loading.
    onDone?.();
    return;
  }
  if (optionRes.totalPage && optionRes.totalPage < option.page) {
    yield put(failureAction());
    onDone?.(true);
    return;
  }
  let result = failureAction();
  try {
    const response: ApiResult | undefined = yield* requestWhileSignedIn(() => request(option));
    if (response && isOk(response)) result = successAction(response.data);
  } catch {}
  // A refresh doesn't cancel the request for a further page, so an outdated response has to be discarded here.
  const { option: latestOption }: PagedLog<unknown, Option> = yield select(list);
  if (latestOption.page === option.page) yield put(result);
  onDone?.();
}
