// biome-ignore lint/style/noRestrictedImports: here they get their types
import { useDispatch, useSelector, useStore } from 'react-redux';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { RootState } from './rootState';
import type { AppStore } from './storeHandle';

/** A list from the store is everybody's, so nobody may sort or fill it in place. */
type Shared<Value> = Value extends readonly (infer Item)[] ? readonly Item[] : Value;

export const useAppSelector = useSelector as <Value>(
  select: (state: RootState) => Value,
  isEqual?: (one: Value, other: Value) => boolean,
) => Shared<Value>;
export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>();
export const useAppStore = useStore.withTypes<AppStore>();

/** Whether the signed-in user may change the open home: without the right, screens leave out what edits. */
export const useCanEdit = (): boolean => useAppSelector(canEditSelector);
