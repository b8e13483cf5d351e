import { useDispatch, useSelector, useStore } from 'react-redux';
import type { RootState } from './rootState';
import { canEditSelector } from './selectors/memberSelectors';
import type { AppStore } from './storeHandle';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>();
export const useAppStore = useStore.withTypes<AppStore>();

/** Whether the signed-in user may change the open home: without the right, screens leave out what edits. */
export const useCanEdit = (): boolean => useAppSelector(canEditSelector);
