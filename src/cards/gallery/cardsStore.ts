/*
 * Builds one fixed state from the root reducer's defaults, the gallery's theme and a sample user,
 * and publishes a store whose reducer ignores each action and returns that same object.
 */
import { legacy_createStore as createStore } from 'redux';
import type { AppAction } from '@/store/appAction';
import { type RootState, rootReducer } from '@/store/rootState';
import { publishStore } from '@/store/storeHandle';
import { galleryOptions } from '@/ui/gallery/galleryOptions';

const { config, homeConfig, ...rest } = rootReducer(undefined, { type: '' });
const state: RootState = {
  ...rest,
  config: { ...config, theme: galleryOptions.theme },
  homeConfig: { ...homeConfig, users: [{ admin: 1, pin: '1234' }] },
};

export const cardsStore = createStore((_state: unknown, _action: AppAction) => state);
publishStore(cardsStore);
