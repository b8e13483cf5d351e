import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { configureStore } from '@/store/configureStore';

/** Options for `render` and `renderHook` that provide a store: the given one, or a new one. */
// biome-ignore lint/suspicious/noExplicitAny: some tests make a store of their own
export const withStore = (store: Store<any, any> = configureStore(function* () {})) => ({
  wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
});
