import { configureStore } from '@reduxjs/toolkit';
import { configInitial } from '@/store/slices/config';
import { type AppStore, publishStore } from '@/store/storeHandle';
import { chosen } from './chosen';

const config = { ...configInitial, theme: chosen.theme };

export const galleryStore = configureStore({ reducer: { config: () => config } });
publishStore(galleryStore as unknown as AppStore);
