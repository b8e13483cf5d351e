import type { Store } from '@reduxjs/toolkit';
import type { RootState } from './rootState';
import type { ActionRecord } from './types';

export type AppStore = Store<RootState, ActionRecord>;

let current: AppStore | undefined;

/** The one store of the run, for code outside the view tree. Undefined until the app has made it. */
export const getStore = (): AppStore | undefined => current;

export const publishStore = (store: AppStore): void => {
  current = store;
};
