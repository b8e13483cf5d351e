import { stringTable } from './stringTable';

export const speakerStrings = stringTable({
  speaker: ['Speaker', 'Loa'],
  speakerList: ['Speaker List', 'Danh sách loa'],
  speakerInfor: ['Speaker Information', 'Thông tin loa'],
  speakerGroup: ['Group Speaker', 'Tạo nhóm loa'],
  cancelGroup: ['Cancel group', 'Huỷ nhóm'],
  unJoinGroup: ['Unjoin group', 'Rời nhóm'],
  chooseSpeakerToJoin: ['Choose the speaker to join', 'Chọn loa để thêm vào nhóm'],
  errorChooseSpeaker: ['Please choose speaker', 'Vui lòng chọn loa'],
  confirmWakeupDevice: [
    'Lost device connection. Do you want to reconnect to the device?',
    'Thiết bị đang mất kết nối. Bạn có muốn kết nối lại với thiết bị?',
  ],

  speakerName: ['Speaker name', 'Tên loa'],
  inputName: ['Input name', 'Nhập tên'],
  version: ['Version', 'Phiên bản'],
  buildDate: ['Build date', 'Ngày phát hành'],
  errorNameSpeakerIsNull: ["Speaker name can't be null", 'Tên loa không được để trống'],
  successEditNameDevice: ['Device name edited', 'Sửa tên thiết bị thành công'],

  unknow: ['Unknown', 'Không xác định'],
  pause: ['Pause', 'Tạm dừng'],
  volumeChange: [(volume) => `Volume changed to ${volume}`, (volume) => `Đã đổi âm lượng thành ${volume}`],
  volume: ['Volume', 'Âm lượng'],
  more: ['More', 'Xem thêm'],
  mute: ['Mute', 'Tắt tiếng'],
  unmute: ['Unmute', 'Bật tiếng'],
  previousTrack: ['Previous track', 'Bài trước'],
  nextTrack: ['Next track', 'Bài tiếp theo'],
  position: ['Position', 'Vị trí phát'],
  repeatAll: ['Repeat all', 'Lặp lại tất cả'],
  repeatOne: ['Repeat one', 'Lặp lại một bài'],
  shuffle: ['Shuffle', 'Phát ngẫu nhiên'],
  openPlayer: ['Open the player', 'Mở trình phát'],
  closePlayer: ['Close the player', 'Thu gọn trình phát'],

  hubs: ['HCs', 'HC'],
  online: ['Online', 'Trực tuyến'],
  localMusic: ['Local music', 'Nhạc trên thiết bị'],
  spotifyTitle1: [
    'Ready to Play 1.6 Million collection of music from Spotify',
    'Sẵn sàng phát bộ sưu tập 1,6 triệu bài hát từ Spotify',
  ],
  spotifyTitle2: [
    'Listen to Spotify on your speakers. The Spotify app is the remote.',
    'Nghe Spotify trên loa của bạn, dùng ứng dụng Spotify làm điều khiển.',
  ],
  spotifyIntro1: [
    'Open up the Spotify app on your phone, tablet or laptop',
    'Mở ứng dụng Spotify trên điện thoại, máy tính bảng hoặc máy tính xách tay',
  ],
  spotifyIntro2: ['Play a song and select Devices Available', 'Phát một bài hát và chọn Thiết bị có sẵn'],
  spotifyIntro3: ['Select your device and start listening.', 'Chọn thiết bị của bạn và bắt đầu nghe.'],

  done: ['Done', 'Xong'],
  notification: ['Notification!', 'Thông báo!'],
  musicFromHc: ['Music from the HC', 'Nhạc từ HC'],
  music: ['Music', 'Nhạc'],
});
