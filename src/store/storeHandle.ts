import type { Store } from 'redux';
import type { AppAction } from './appAction';
import type { RootState } from './rootState';

export type AppStore = Store<RootState, AppAction>;

let current: AppStore | undefined;

/** The one store of the run, for code outside the view tree. Undefined until the app has made it. */
export const getStore = (): AppStore | undefined => current;

export const publishStore = (store: AppStore): void => {
  current = store;
};
