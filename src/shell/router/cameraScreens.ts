import { lazyScreen } from './lazyScreen';

/** The screens of the home's cameras. */
export const cameraScreens = {
  camera: lazyScreen(() => import('@/screens/cameras/CameraList').then(({ CameraList }) => CameraList)),
  playCamera: lazyScreen(() =>
    import('@/screens/cameras/player/CameraPlayer').then(({ CameraPlayer }) => CameraPlayer),
  ),
  addCamera: lazyScreen(() =>
    import('@/screens/cameras/editor/CameraEditor').then(({ CameraEditor }) => CameraEditor),
  ),
  cameraType: lazyScreen(() =>
    import('@/screens/cameras/editor/ValuePicker').then(({ CameraTypePicker }) => CameraTypePicker),
  ),
  selectFlow: lazyScreen(() =>
    import('@/screens/cameras/editor/ValuePicker').then(({ CameraFlowPicker }) => CameraFlowPicker),
  ),
  selectFloor: lazyScreen(() =>
    import('@/screens/cameras/editor/CameraRoomPicker').then(({ CameraFloorPicker }) => CameraFloorPicker),
  ),
  selectRoom: lazyScreen(() =>
    import('@/screens/cameras/editor/CameraRoomPicker').then(({ CameraRoomPicker }) => CameraRoomPicker),
  ),
  settingCamera: lazyScreen(() =>
    import('@/screens/cameras/settings/CameraSettings').then(({ CameraSettings }) => CameraSettings),
  ),
  cameraSceneChangeDetection: lazyScreen(() =>
    import('@/screens/cameras/settings/SceneChangeEditor').then(({ SceneChangeEditor }) => SceneChangeEditor),
  ),
  cameraMotionDetection: lazyScreen(() =>
    import('@/screens/cameras/settings/MotionDetectionEditor').then(
      ({ MotionDetectionEditor }) => MotionDetectionEditor,
    ),
  ),
  cameraFlashingLightSetting: lazyScreen(() =>
    import('@/screens/cameras/settings/WhiteLightAlarmEditor').then(
      ({ WhiteLightAlarmEditor }) => WhiteLightAlarmEditor,
    ),
  ),
  cameraAudioAlarmSetting: lazyScreen(() =>
    import('@/screens/cameras/settings/AudioAlarmEditor').then(({ AudioAlarmEditor }) => AudioAlarmEditor),
  ),
  cameraIntrusionDetection: lazyScreen(() =>
    import('@/screens/cameras/detection/CameraIntrusionDetection').then(
      ({ CameraIntrusionDetection }) => CameraIntrusionDetection,
    ),
  ),
  cameraLineDetection: lazyScreen(() =>
    import('@/screens/cameras/detection/CameraLineDetection').then(
      ({ CameraLineDetection }) => CameraLineDetection,
    ),
  ),
  tableListCamera: lazyScreen(() =>
    import('@/screens/cameras/CameraFloorTabs').then(({ CameraFloorTabs }) => CameraFloorTabs),
  ),
  addFloor: lazyScreen(() =>
    import('@/screens/cameras/naming/AddFloorForm').then(({ AddFloorForm }) => AddFloorForm),
  ),
  addRoom: lazyScreen(() =>
    import('@/screens/cameras/naming/AddRoomForm').then(({ AddRoomForm }) => AddRoomForm),
  ),
};
