import type { Store } from 'redux';
import type { AppAction } from './appAction';
import type { RootState } from './rootState';

export type AppStore = Store<RootState, AppAction>;

let current: AppStore | undefined;

/** Returns the app's store, for code outside of components. Undefined until the store has been created. */
export const getStore = (): AppStore | undefined => current;

export const publishStore = (store: AppStore): void => {
  current = store;
};
