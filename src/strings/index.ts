import { authStrings } from './authStrings';
import { cameraStrings } from './cameraStrings';
import { commonStrings } from './commonStrings';
import { dashboardStrings } from './dashboardStrings';
import { deviceInfoStrings } from './deviceInfoStrings';
import { deviceStrings } from './deviceStrings';
import { groupStrings } from './groupStrings';
import { hcStrings } from './hcStrings';
import { homeStrings } from './homeStrings';
import { ruleStrings } from './ruleStrings';
import { sceneStrings } from './sceneStrings';
import { scheduleStrings } from './scheduleStrings';
import { securityStrings } from './securityStrings';
import { settingStrings } from './settingStrings';
import { speakerStrings } from './speakerStrings';
import { tessoStrings } from './tessoStrings';
import { userStrings } from './userStrings';

export { type Language, setStringsLanguage } from './stringTable';
export {
  authStrings,
  cameraStrings,
  commonStrings,
  dashboardStrings,
  deviceInfoStrings,
  deviceStrings,
  groupStrings,
  hcStrings,
  homeStrings,
  ruleStrings,
  sceneStrings,
  scheduleStrings,
  securityStrings,
  settingStrings,
  speakerStrings,
  tessoStrings,
  userStrings,
};

export const stringTables = [
  commonStrings,
  authStrings,
  cameraStrings,
  dashboardStrings,
  homeStrings,
  deviceInfoStrings,
  ruleStrings,
  scheduleStrings,
  sceneStrings,
  securityStrings,
  settingStrings,
  speakerStrings,
  groupStrings,
  deviceStrings,
  hcStrings,
  userStrings,
  tessoStrings,
];
