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

/** Editors in which the user chooses a device's states. */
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

/** Editors that return commands instead of states, for example for speakers. */
export type StepEditorName =
  | 'CookerExecutionEditor'
  | 'IrV1CommandSelect'
  | 'IrV2CommandSelect'
  | 'StatusAirConditioner'
  | 'StatusSpeaker';
