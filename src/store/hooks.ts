// biome-ignore lint/style/noRestrictedImports: here they get their types
import { useDispatch, useSelector, useStore } from 'react-redux';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { RootState } from './rootState';
import type { AppStore } from './storeHandle';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>();
export const useAppStore = useStore.withTypes<AppStore>();

/** Whether the signed-in user may change the open home: without the right, screens leave out what edits. */
export const useCanEdit = (): boolean => useAppSelector(canEditSelector);
