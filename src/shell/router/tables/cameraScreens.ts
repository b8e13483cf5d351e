import { CameraFloorTabs } from '@/screens/cameras/CameraFloorTabs';
import { CameraList } from '@/screens/cameras/CameraList';
import { CameraIntrusionDetection } from '@/screens/cameras/detection/CameraIntrusionDetection';
import { CameraLineDetection } from '@/screens/cameras/detection/CameraLineDetection';
import { CameraEditor } from '@/screens/cameras/editor/CameraEditor';
import { CameraFloorPicker, CameraRoomPicker } from '@/screens/cameras/editor/CameraRoomPicker';
import { CameraFlowPicker, CameraTypePicker } from '@/screens/cameras/editor/ValuePicker';
import { AddFloorForm } from '@/screens/cameras/naming/AddFloorForm';
import { AddRoomForm } from '@/screens/cameras/naming/AddRoomForm';
import { CameraPlayer } from '@/screens/cameras/player/CameraPlayer';
import { AudioAlarmEditor } from '@/screens/cameras/settings/AudioAlarmEditor';
import { CameraSettings } from '@/screens/cameras/settings/CameraSettings';
import { MotionDetectionEditor } from '@/screens/cameras/settings/MotionDetectionEditor';
import { SceneChangeEditor } from '@/screens/cameras/settings/SceneChangeEditor';
import { WhiteLightAlarmEditor } from '@/screens/cameras/settings/WhiteLightAlarmEditor';

export const cameraScreens = {
  camera: () => CameraList,
  playCamera: () => CameraPlayer,
  addCamera: () => CameraEditor,
  cameraType: () => CameraTypePicker,
  selectFlow: () => CameraFlowPicker,
  selectFloor: () => CameraFloorPicker,
  selectRoom: () => CameraRoomPicker,
  settingCamera: () => CameraSettings,
  cameraSceneChangeDetection: () => SceneChangeEditor,
  cameraMotionDetection: () => MotionDetectionEditor,
  cameraFlashingLightSetting: () => WhiteLightAlarmEditor,
  cameraAudioAlarmSetting: () => AudioAlarmEditor,
  cameraIntrusionDetection: () => CameraIntrusionDetection,
  cameraLineDetection: () => CameraLineDetection,
  tableListCamera: () => CameraFloorTabs,
  addFloor: () => AddFloorForm,
  addRoom: () => AddRoomForm,
};
