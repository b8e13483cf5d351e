import type { Manager } from '../manager.types';
import { deviceControl } from './deviceControl';

/** Everything the app can ask of the cloud and the hubs; each becomes a method of the connection manager. */
export const operations = (manager: Manager) => ({
  ...deviceControl(manager),
});
