import { ConnectionManager } from './ConnectionManager';

/** The one manager of the run. Its methods may be called once the app has given it the store. */
export const connection = new ConnectionManager();
