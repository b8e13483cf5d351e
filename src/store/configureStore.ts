import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { persistConfig, withRestore } from './persistence';
import { rootReducer } from './rootState';
import { customLoger } from './services/logs/remoteLog';
import { type AppStore, publishStore } from './storeHandle';

/**
 * Makes the app's store and starts the workflows, then puts the stored settings into it. `onRehydrated` is called
 * once, when they are there or when there are none.
 */
export function configureStore(rootWorkflow: Saga, onRehydrated?: () => void): AppStore {
  const workflowRunner = createSagaMiddleware();
  const store: AppStore = createStore(withRestore(rootReducer), applyMiddleware(workflowRunner, customLoger));
  publishStore(store);
  workflowRunner.run(rootWorkflow);
  void persistConfig(store, onRehydrated);
  return store;
}
