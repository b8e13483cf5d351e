// biome-ignore lint/style/noRestrictedImports: the typed hooks below replace these
import { useDispatch, useSelector, useStore } from 'react-redux';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { RootState } from './rootState';
import type { AppStore } from './storeHandle';

/** Makes lists from the store read-only. Sorting or changing them in place would change the store. */
type ReadonlyLists<Value> = Value extends readonly (infer Item)[] ? readonly Item[] : Value;

export const useAppSelector = useSelector as <Value>(
  select: (state: RootState) => Value,
  isEqual?: (one: Value, other: Value) => boolean,
) => ReadonlyLists<Value>;
export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>();
export const useAppStore = useStore.withTypes<AppStore>();

/** Whether the signed-in user may edit the current home. If not, screens hide their editing controls. */
export const useCanEdit = (): boolean => useAppSelector(canEditSelector);
