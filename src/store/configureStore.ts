import { configureStore as createStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { persistConfig, withRestore } from './persistence';
import { rootReducer } from './rootState';
import { customLoger } from './services/remoteLog';
import { type AppStore, publishStore } from './storeHandle';

/**
 * Makes the app's store and starts the workflows, then puts the stored settings into it. `onRehydrated` is called
 * once, when they are there or when there are none.
 */
export function configureStore(rootWorkflow: Saga, onRehydrated?: () => void): AppStore {
  const workflowRunner = createSagaMiddleware();
  const store: AppStore = createStore({
    reducer: withRestore(rootReducer),
    middleware: () => new Tuple(workflowRunner, customLoger),
    // The state holds secrets.
    devTools: false,
  });
  publishStore(store);
  workflowRunner.run(rootWorkflow);
  void persistConfig(store, onRehydrated);
  return store;
}
