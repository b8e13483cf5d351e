import { dayNames } from './dayNames';
import { stringTable } from './stringTable';

export const sceneStrings = stringTable({
  sceneOpensHere: ['A scene that you add or edit opens here', 'Cảnh bạn thêm hoặc sửa sẽ mở tại đây'],
  pressRuns: ['Press a scene to run it', 'Nhấn vào một cảnh để chạy'],
  listScene: ['Scenes list', 'Danh sách cảnh'],
  scene: ['Scene', 'Cảnh'],
  addScene: ['Add scene', 'Thêm cảnh'],
  edit: ['Edit', 'Sửa'],
  deleteScene: ['Delete scene', 'Xoá cảnh'],
  inputSearch: ['Scene name', 'Tên cảnh'],
  copyToNewScene: ['Copy to new scene', 'Sao chép thành cảnh mới'],
  activeSceneSuccess: ['Scene activated', 'Kích hoạt cảnh thành công'],
  confirmDeleteScene: ['Are you sure you want to delete this scene?', 'Bạn chắc chắn muốn xoá cảnh này?'],
  successAddScene: ['Scene added', 'Thêm cảnh thành công'],
  successEditScene: ['Scene edited', 'Sửa cảnh thành công'],
  successDeleteScene: ['Scene deleted', 'Xoá cảnh thành công'],

  enabled: [(name) => `Scene ${name} enabled`, (name) => `Đã dùng lại cảnh ${name}`],

  sceneInfo: ['Scene information', 'Thông tin cảnh'],
  sceneName: ['Scene name', 'Tên cảnh'],
  icon: ['Icon', 'Biểu tượng'],
  addDevice: ['Add devices', 'Thêm thiết bị'],
  settingScene: ['Scene settings', 'Cài đặt cảnh'],
  room: ['Room', 'Phòng'],
  rooms: ['Rooms', 'Phòng'],
  selectRoom: ['Select room', 'Chọn phòng'],
  shortcut: ['Shortcut', 'Yêu thích'],
  tessoCommand: ['Voice command', 'Lệnh Tesso'],
  noCommandTesso: ['No command Tesso', 'Không có lệnh Tesso'],
  errorTessoCommand: [
    "The voice commands of the scene couldn't be changed",
    'Không thể thay đổi lệnh Tesso của cảnh',
  ],
  errorSceneNameIsNull: ['Scene name can not be empty', 'Tên cảnh không được để trống'],
  errorSceneNameHasSymbol: [
    'Only Alphanumeric characters allowed',
    'Tên cảnh không được chứa kí tự đặc biệt',
  ],
  errorDeviceOutputIsNull: ["You haven't added device output", 'Bạn chưa thêm thiết bị đầu ra'],

  timer: ['Timer', 'Hẹn giờ'],
  setTimer: ['Set Timer', 'Đặt hẹn giờ'],
  cancel: ['Cancel', 'Huỷ'],
  none: ['None', 'Không'],
  ...dayNames,

  remind: ['Remind', 'Nhắc nhở'],
  content: ['Content', 'Nội dung'],
  errorContentIsNull: ["Content can't be empty", 'Nội dung không được để trống'],
  minutesBefore: [(minutes) => `${minutes} min before`, (minutes) => `Trước ${minutes} phút`],
  minutes: [(count) => `${count} min`, (count) => `${count} phút`],
  disabled: [(name) => `Scene ${name} disabled`, (name) => `Đã ngừng dùng cảnh ${name}`],
});
