export {
  enterConfigMode,
  getDeviceConfig,
  getDeviceInfo,
  getSettingInfo,
  getWifiList,
  login,
  setWifi,
} from './accessPoint';
export { checkNetwork, checkReset, mapHome } from './cloudSteps';
export { getButtons, getSpeakers, getVoices, linkButtons, loadWithHome, unlinkButtons } from './speakers';
