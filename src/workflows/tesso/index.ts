export {
  enterConfigMode,
  getDeviceConfig,
  getDeviceInfo,
  getSettingInfo,
  getWifiList,
  login,
  setWifi,
} from './accessPoint';
export { assignSpeakerToHome, checkNetwork, checkReset } from './cloudSteps';
export { getButtons, getSpeakers, getVoices, linkButtons, loadHomeSpeakers, unlinkButtons } from './speakers';
