import { legacy_createStore as createStore } from 'redux';
import { configInitial } from '@/store/slices/config';
import { type AppStore, publishStore } from '@/store/storeHandle';
import { galleryOptions } from './galleryOptions';

const config = { ...configInitial, theme: galleryOptions.theme };

export const galleryStore = createStore(() => ({ config }));
publishStore(galleryStore as unknown as AppStore);
