export type DeviceCardName =
  | 'DeviceAirConditioner'
  | 'DeviceCameraControl'
  | 'DeviceCooker'
  | 'DeviceCurtain'
  | 'DeviceDefault'
  | 'DeviceDimmer'
  | 'DeviceDoorLock'
  | 'DeviceFan'
  | 'DeviceInput'
  | 'DeviceOnOff'
  | 'DeviceRGB'
  | 'DeviceRemote'
  | 'DeviceSensor'
  | 'DeviceSpeaker'
  | 'DeviceVoiceSpeaker';

/** Editors that choose states. */
export type StateEditorName =
  | 'DimmerControlPanel'
  | 'FanControlPanel'
  | 'StatusCamera'
  | 'StatusColor'
  | 'StatusCurtain'
  | 'StatusDefault'
  | 'StatusGestureRemote'
  | 'StatusOptions'
  | 'StatusSensorLevel'
  | 'StatusSwitch';

/** Editors that build the steps themselves. */
export type StepEditorName =
  | 'CookerExecutionEditor'
  | 'IrV1CommandSelect'
  | 'IrV2CommandSelect'
  | 'StatusAirConditioner'
  | 'StatusSpeaker';
