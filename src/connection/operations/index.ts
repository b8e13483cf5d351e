import type { Manager } from '../manager.types';
import { account } from './account';
import { deviceControl } from './deviceControl';
import { homeConfig } from './homeConfig';
import { homes } from './homes';
import { hubMaintenance } from './hubMaintenance';
import { hubSetup } from './hubSetup';
import { radios } from './radios';
import { services } from './services';
import { voiceSpeaker } from './voiceSpeaker';

/** All requests that the app can send to the cloud and the hubs. Each one is a method of the connection manager. */
export interface Operations
  extends ReturnType<typeof account>,
    ReturnType<typeof homes>,
    ReturnType<typeof homeConfig>,
    ReturnType<typeof radios>,
    ReturnType<typeof deviceControl>,
    ReturnType<typeof hubSetup>,
    ReturnType<typeof voiceSpeaker>,
    ReturnType<typeof hubMaintenance>,
    ReturnType<typeof services> {}

export const operations = (manager: Manager): Operations => ({
  ...account(manager),
  ...homes(manager),
  ...homeConfig(manager),
  ...radios(manager),
  ...deviceControl(manager),
  ...hubSetup(manager),
  ...voiceSpeaker(manager),
  ...hubMaintenance(manager),
  ...services(manager),
});
