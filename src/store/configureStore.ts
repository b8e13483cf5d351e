import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { persistConfig, withRestore } from './persistence';
import { rootReducer } from './rootState';
import { customLoger } from './services/logs/remoteLog';
import { type AppStore, publishStore } from './storeHandle';

/**
 * Creates the app's store, starts the workflows and then restores the stored settings. `onRehydrated` is called once,
 * after the restore, even if nothing was stored.
 */
export function configureStore(rootWorkflow: Saga, onRehydrated?: () => void): AppStore {
  const workflowRunner = createSagaMiddleware();
  const store: AppStore = createStore(withRestore(rootReducer), applyMiddleware(workflowRunner, customLoger));
  publishStore(store);
  workflowRunner.run(rootWorkflow);
  void persistConfig(store, onRehydrated);
  return store;
}
