import { all } from 'redux-saga/effects';
import { watchers } from './watchers';

/** Starts every watcher, in the order of the table. They run as long as the app. */
export function* rootWorkflow() {
  yield all(Object.values(watchers).flatMap((module) => Object.values(module)));
}
