/*
 * Builds the English and Vietnamese texts for managing a hub: its details, restarting, deleting
 * and replacing it, adding it by MAC, and taking it through a change of network. The brand is
 * settled first, from an environment variable, and gives the company name and the Wi-Fi name that
 * some texts contain. Those names and two long English warnings are constants, so they have to be
 * declared above the table that uses them. The table is built once when the module loads, with the
 * names already filled in, so the texts contain no placeholders for a caller to replace.
 */
import { stringTable } from './stringTable';

/**
 * Expo replaces `process.env.EXPO_PUBLIC_...` with its value when it bundles the app, and it only
 * recognises the variable when it is written out with dots like this. Reading it through a
 * computed key or by destructuring `process.env` would leave it without a value in the app. A
 * changed variable therefore needs a new bundle. The comparison is exact and case-sensitive: if
 * the variable is unset, `undefined === 'vesk'` is false, and both `brand` and `accessPoint` take
 * their second value. A misspelled value ends the same way, without an error. Both names hang on
 * this one flag so that they can't contradict each other.
 */
const isVesk = process.env.EXPO_PUBLIC_BRAND === 'vesk';
/**
 * This name goes into one text only, the English half of `contentSetupFailed`, which tells users
 * whom to contact when the hub belongs to another account. The Vietnamese half sends them to the
 * owner of the home instead and contains no brand, so a change here doesn't affect it. The Wi-Fi
 * name below reaches further. It is in both languages of `searching`, `searchingInBrowser`,
 * `noWifiFound` and `hubIsSilent`, but only in the English of `titleSetupTuts1Content` and
 * `tutsSetup2Content`. It has to match the network that the hub really opens, because users look
 * for it in their phone's list.
 */
const brand = isVesk ? 'Vesk' : 'Tavin';
/** The name of the Wi-Fi network that a hub in set-up mode opens. */
const accessPoint = isVesk ? 'ZIZOZE' : 'ROVOREV';

/**
 * `warningLearnMode` uses this constant for both of its places, so users of either language read
 * this English text. Each pair needs two entries even when there is only one wording, and the
 * constant keeps the two identical. To show a Vietnamese text, replace the second place in that
 * pair and leave this constant alone, because a change here alters what both languages show.
 */
const LEARN_MODE =
  'Starts controller learning process (LearnMode), which is used to add or remove the Zira Rovude gateway as a "secondary" controller or to receive the "primary" network role.';

/**
 * The English warning is shared by `warningChangeNetworkHcOnline`, which shows it alone, and
 * `warningChangeNetworkHcOffline`, which adds three numbered steps for the button on the hub, each
 * after a `\n`. The text must make sense both on its own and ahead of those steps, so it should
 * end as a complete sentence. Only the English is shared. The Vietnamese warning is typed out in
 * both entries, so a change of meaning takes three edits: this constant and the two Vietnamese
 * texts.
 */
const CHANGE_NETWORK =
  'All network configuration will be reset when switched to this mode. You must consider carefully when performing this operation!';

/**
 * Several entries only work together. The Vietnamese of `tutsSetup2Content` asks whether the
 * connection light has blinked, while the English asks about the Wi-Fi, and `submit` and `retry`
 * answer the question of their own language, so change the three together. Texts for a silent hub,
 * such as `hubIsSilent`, `stoppedWaitingForNetwork` and `replaceIsSilent`, leave the outcome open,
 * since the hub may have done its work without a reply. They ask users to look first, whereas
 * `contentConfigWifiFailed` simply says to try again. Times such as 30 seconds or five minutes are
 * plain words in both languages, so edit them by hand.
 */
export const hcStrings = stringTable({
  chooseUplink: ['Choose how the HC reaches the internet', 'Chọn cách HC kết nối Internet'],
  titleChangeWifiHC: ['Change network', 'Đổi mạng'],
  titleRebootHC: ['Reboot', 'Khởi động lại'],
  titleDeleteHC: ['Delete', 'Xoá'],
  titleReplaceHC: ['Replace', 'Thay thế'],
  titleRestartHC: ['Restart', 'Khởi động lại'],
  setupHC: ['Setup', 'Cài đặt'],
  titleHCDetail: ["The HC's Information", 'Thông tin HC'],
  titleDetail: ['Information', 'Thông tin'],
  name: ['Name', 'Tên'],
  static: ['Static', 'Tĩnh'],
  connectLocal: ['Connect to master HC', 'Kết nối với HC chính'],
  connectToCloud: ['Connect to server', 'Kết nối với máy chủ'],
  connected: ['Connected', 'Đã kết nối'],
  lostConnect: ['Lost connection', 'Mất kết nối'],
  timezone: ['Timezone', 'Múi giờ'],
  version: ['Version', 'Phiên bản'],
  dateUpdate: ['Last update', 'Cập nhật lần cuối'],
  titleListHC: ["Slave HC's list", 'Danh sách HC phụ'],
  titleList: ['The list', 'Danh sách'],
  online: ['Online', 'Trực tuyến'],
  offline: ['Offline', 'Ngoại tuyến'],
  titleOptionAddMac: ['Is HC connected to internet?', 'HC đã kết nối Internet?'],
  titleOptionSetupNetwork: ['Is HC not connected to internet?', 'HC chưa kết nối Internet?'],
  warningLearnMode: [LEARN_MODE, LEARN_MODE],
  waitingForKey: [
    'The HC has been asked for its key, which shows here once it answers',
    'Đã yêu cầu mã của HC, mã sẽ hiện ở đây khi HC trả lời',
  ],
  infoSdkKey: ['DSK key information', 'Thông tin mã DSK'],

  askConfirmDeleteHc: ['Do you want to delete HC?', 'Bạn có muốn xoá HC?'],
  deleteHcMeans: [
    'It gets its factory settings and leaves the home, once you have entered the code that you are sent.',
    'HC sẽ trở về cài đặt gốc và rời khỏi nhà sau khi bạn nhập mã được gửi cho bạn.',
  ],
  forceResetfactory: ['Force reset', 'Xoá ngay lập tức'],
  verifyCode: ['Verification code', 'Mã xác nhận'],
  inputVerifyCode: ['Enter verify code', 'Nhập mã xác nhận'],
  errorVerifyCodeIsNull: ["Verification code can't be null", 'Mã xác nhận không được để trống'],
  deleteHCSuccess: ['HC deleted', 'Xoá HC thành công'],
  warningRebootHcOnline: [
    'All control commands and automatic running schedules may not work during the restart process. Please confirm!',
    'Mọi lệnh điều khiển và lịch chạy tự động có thể không hoạt động trong quá trình khởi động lại. Vui lòng xác nhận!',
  ],
  warningRebootHcOffline: [
    'HC is offline, please reboot by manual. Note: All control commands and automatic running schedules may not work during the restart process. Please confirm!',
    'HC đang mất kết nối, vui lòng khởi động lại thủ công. Lưu ý: Mọi lệnh điều khiển và lịch chạy tự động có thể không hoạt động trong quá trình khởi động lại. Vui lòng xác nhận!',
  ],

  replaceHc: ['Replace HC', 'Thay thế HC'],
  chooseOldHc: ['Select HC that needs to be replaced', 'Chọn HC cần thay thế'],
  chooseNewHc: ['Select HC', 'Chọn HC thay thế'],
  masterHc: ['Master HC', 'HC chính'],
  slaveHc: ['Slave HC', 'HC phụ'],
  oldHc: ['Old HC', 'HC cũ'],
  newHc: ['New HC', 'HC mới'],
  replaceNeedsSlave: [
    'You need to add slave hc to perform this operation',
    'Bạn cần thêm một HC phụ để thực hiện thao tác này',
  ],
  replaceNeedsOtherSlave: [
    'You need to add one more slave hc to perform this operation',
    'Bạn cần thêm một HC phụ nữa để thực hiện thao tác này',
  ],
  confirmReplace: ['Please Confirm to perform this Operation', 'Vui lòng xác nhận thao tác này'],
  confirmationRequired: ['Confirmation Required', 'Cần xác nhận'],
  replaceYes: ['confirm', 'Xác nhận'],
  replaceNo: ['cancel', 'Huỷ'],
  enterLoginPassword: ['Please Enter Login Password', 'Vui lòng nhập mật khẩu đăng nhập'],
  loginPassword: ['Login Password', 'Mật khẩu đăng nhập'],
  wrongPassword: ['Wrong Password', 'Sai mật khẩu'],
  replaceIsRunning: ['Processing.... Please wait', 'Đang xử lý... Vui lòng đợi'],
  replaceDone: ['HC replaced successfully', 'Đã thay thế HC'],
  replaceAlert: ['Alert', 'Cảnh báo'],
  replaceOk: ['ok', 'Đồng ý'],
  replaceFailed: ['Failed to replace HC', 'Thay thế HC thất bại'],
  replaceIsSilent: [
    'No news from the HCs for five minutes. Look at the list of HCs, and try again only if the old HC is still there.',
    'Đã năm phút chưa có tin từ các HC. Hãy xem danh sách HC, và chỉ thử lại nếu HC cũ vẫn còn ở đó.',
  ],

  titleSetupTuts0: ['Change network', 'Đổi mạng'],
  titleSetupTuts0Content: ['Your HC will leave its current network', 'HC của bạn sẽ rời khỏi mạng hiện tại'],
  warningChangeNetworkHcOnline: [
    CHANGE_NETWORK,
    'Toàn bộ cấu hình mạng sẽ bị đặt lại khi chuyển sang chế độ này. Bạn cần cân nhắc kỹ khi thực hiện thao tác này!',
  ],
  warningChangeNetworkHcOffline: [
    `${CHANGE_NETWORK}\n1. Press and hold the button of the HC until its 4 LEDs light up, then let go.\n2. Press the button until the second LED lights up (counted from the power LED).\n3. Press and hold the button until the 4 LEDs blink, then let go.`,
    'Toàn bộ cấu hình mạng sẽ bị đặt lại khi chuyển sang chế độ này. Bạn cần cân nhắc kỹ khi thực hiện thao tác này!\n1. Nhấn và giữ nút trên HC đến khi 4 đèn LED sáng rồi thả ra.\n2. Nhấn nút đến khi đèn LED thứ 2 sáng (tính từ đèn nguồn).\n3. Nhấn và giữ nút đến khi 4 đèn LED nhấp nháy rồi thả ra.',
  ],
  hubIsWaiting: ['The 4 LEDs blink: go on', '4 đèn LED nhấp nháy: tiếp tục'],
  titleSetupTuts1Button: ['Next', 'Tiếp theo'],

  titleSetupTuts1: ['Connect to HC', 'Kết nối với HC'],
  titleSetupTuts1Content: [
    `Connect your mobile to ${accessPoint} wifi to continue setup`,
    'Hãy kết nối điện thoại với mạng wifi của HC để tiếp tục cài đặt',
  ],
  tutsSetup2Content: [`Have you connected to ${accessPoint} wifi`, 'Bạn đã thấy đèn báo kết nối nháy chưa?'],
  submit: ['Yes, I connected', 'Tôi đã thấy'],
  retry: ['No, Let me try again!', 'Chưa thấy, tôi muốn thử lại!'],
  searching: [
    `Looking for the HC. It answers a few seconds after your mobile has joined ${accessPoint}. If your mobile doesn't see that wifi, check that the lights of the HC blink.`,
    `Đang tìm HC. HC trả lời vài giây sau khi điện thoại kết nối với ${accessPoint}. Nếu điện thoại không thấy mạng wifi này, hãy kiểm tra xem đèn của HC có nhấp nháy không.`,
  ],
  searchingInBrowser: [
    `Looking for the HC on ${accessPoint}. Many browsers refuse the connection. If the HC doesn't answer within a minute, set it up with the app on a phone or tablet.`,
    `Đang tìm HC trên ${accessPoint}. Nhiều trình duyệt từ chối kết nối này. Nếu HC không trả lời trong một phút, hãy cài đặt bằng ứng dụng trên điện thoại hoặc máy tính bảng.`,
  ],
  found: ['The HC has answered', 'HC đã trả lời'],

  titleSetupAddMac: ['Add HC to home', 'Thêm HC vào nhà'],
  titleSetupAddMacContent: ['Add HC', 'Thêm HC'],
  titleSetupAddMacContent2: ['Please Enter HC mac to continue.', 'Vui lòng nhập MAC của HC để tiếp tục.'],
  listHcSuggest: ['Suggest HC. Pull to refresh', 'HC gợi ý. Kéo xuống để làm mới'],
  nofoundHc: ['No found HC', 'Không tìm thấy HC'],
  noSearchInBrowser: [
    'A browser cannot search for HCs. Type the MAC from the label of your HC, or scan its QR code.',
    'Trình duyệt không thể tìm HC. Hãy nhập MAC trên nhãn của HC hoặc quét mã QR.',
  ],
  scanQrCode: ['Scan QR code', 'Quét mã QR'],
  errorMacEmpty: ['Your MAC is empty', 'MAC không được để trống'],
  errorMacInvalid: ['MAC is invalid', 'MAC không hợp lệ'],
  permissionsCamera: ['We need allow access to your camera', 'Chúng tôi cần quyền truy cập máy ảnh của bạn'],
  noWay: ['No way', 'Không cho phép'],
  openSettings: ['Open settings', 'Mở cài đặt'],

  titleTypeConnection: ['Choose connection type', 'Chọn loại kết nối'],
  typeConnection: ['Connection type', 'Loại kết nối'],
  titleWifiList: ['Choose wifi', 'Chọn wifi'],
  titleWifiList2: ["The wifi's list", 'Danh sách wifi'],
  searchingWifi: [
    'The HC looks for networks. This takes a few seconds.',
    'HC đang tìm mạng. Quá trình này mất vài giây.',
  ],
  noWifiFound: [
    `No wifi found. Check that your mobile is still connected to ${accessPoint}, then search again.`,
    `Không tìm thấy wifi. Hãy kiểm tra điện thoại vẫn kết nối với ${accessPoint}, rồi tìm lại.`,
  ],
  searchAgain: ['Search again', 'Tìm lại'],
  errorSsidEmpty: ['Enter the name of the network', 'Vui lòng nhập tên mạng'],
  titleConnectWifi: ['Connect wifi', 'Kết nối wifi'],
  titleName: ['Name:', 'Tên:'],
  titleSecure: ['Secure:', 'Bảo mật:'],
  forget: ['New Password', 'Mật khẩu mới'],
  connectNow: ['Connect', 'Kết nối'],
  titleInputPassword: ['Enter password', 'Nhập mật khẩu'],
  password: ['Password', 'Mật khẩu'],
  placeholderPass: ['password', 'mật khẩu'],
  continue: ['Continue', 'Tiếp tục'],
  titleStaticIp: ['Static IP', 'IP tĩnh'],
  titleSetupLan: ['Network config', 'Cấu hình mạng'],
  titleSetupLan2: ['Information', 'Thông tin'],
  titleSetupLan3: ['LAN config', 'Cấu hình LAN'],
  titleSetup3G: ['3G/4G configuration', 'Cấu hình 3G/4G'],
  titleSetup3G2: ['Information', 'Thông tin'],
  titleSelectIpMode: ['Config IP Mode', 'Cấu hình chế độ IP'],
  titleSelectIpMode2: ['IP Mode', 'Chế độ IP'],
  titleSelectTimezone: ['Select Timezone', 'Chọn múi giờ'],
  titleSelectTimezone2: ['Timezone', 'Múi giờ'],
  errorGatewayValid: ['Gateway is invalid', 'Gateway không hợp lệ'],
  errordnsValid: ['The DNS is empty or invalid', 'DNS trống hoặc không hợp lệ'],
  erroripValid: ['The IP is empty or invalid', 'IP trống hoặc không hợp lệ'],

  titleConfigWifiSuccess: [
    'Successful configuration. Please wait until the reset is successful',
    'Cấu hình thành công. Vui lòng đợi đến khi khởi động lại xong',
  ],
  // The name of the network stands between the two halves.
  contentConfigWifiSuccess: ['Please connect to the WiFi', 'Vui lòng kết nối với wifi'],
  contentConfigWifiSuccess2: ['wifi to continue setup!', 'để tiếp tục cài đặt!'],
  sendingSettings: [
    'The HC takes over its settings. This can take up to 30 seconds.',
    'HC đang nhận cấu hình. Quá trình này có thể mất đến 30 giây.',
  ],
  waitingForHub: [
    'Waiting for the HC to come online. This can take a few minutes. Your mobile needs the internet meanwhile.',
    'Đang đợi HC kết nối Internet. Quá trình này có thể mất vài phút. Trong lúc đó điện thoại cần có Internet.',
  ],
  stopWaiting: ['Stop waiting', 'Ngừng đợi'],
  titleStoppedWaiting: ['Not confirmed yet', 'Chưa được xác nhận'],
  stoppedWaitingForNetwork: [
    'The HC has its new settings and may still come online. Look at the list of HCs in a few minutes before you change them again.',
    'HC đã nhận cấu hình mới và vẫn có thể kết nối. Hãy xem danh sách HC sau vài phút trước khi đổi lại.',
  ],
  stoppedWaitingForHub: [
    'The HC may not be in your home yet. If the list of HCs does not show it in a few minutes, add it by the MAC on its label.',
    'HC có thể chưa có trong nhà của bạn. Nếu sau vài phút danh sách HC chưa có HC này, hãy thêm bằng MAC trên nhãn.',
  ],
  titleSetupWifiSuccess4: [
    'Please connect to the wifi to continue setup',
    'Vui lòng kết nối với wifi để tiếp tục cài đặt',
  ],
  titleConfigWifiFailed: ['WiFi setup failed', 'Cài đặt wifi thất bại'],
  hubIsSilent: [
    `The HC has not answered. If its wifi ${accessPoint} is gone, it has taken the settings: look in a few minutes whether it is online, or add it by the MAC on its label. If the wifi is still there, try again.`,
    `HC không trả lời. Nếu mạng wifi ${accessPoint} của HC đã biến mất, HC đã nhận cấu hình: hãy xem sau vài phút HC đã trực tuyến chưa, hoặc thêm bằng MAC trên nhãn. Nếu mạng wifi vẫn còn, hãy thử lại.`,
  ],
  contentConfigWifiFailed: ['Please try again!', 'Vui lòng thử lại!'],
  titleSetupFailed: ['Setup failed', 'Cài đặt thất bại'],
  contentSetupFailedTimeOut: [
    'This HC not connected to the internet. Please try again!',
    'HC này chưa kết nối Internet. Vui lòng thử lại!',
  ],
  contentSetupFailed: [
    `This HC has mapped to another account. Please contact ${brand} tech support, then retry to setup!`,
    'HC này đã thuộc về một tài khoản khác. Vui lòng liên hệ với chủ nhà rồi thử cài đặt lại!',
  ],
  tessoSetupTimout: [
    'This Tesso not connected to the internet. Please try again!',
    'Tesso này chưa kết nối Internet. Vui lòng thử lại!',
  ],
  contentConfigInternetSuccess: ['Setup internet successful', 'Cài đặt Internet thành công'],
  titleSetupWifiSuccess: ['Wifi connected!', 'Đã kết nối wifi!'],
  titleConfigComplete: ['Setup successful!', 'Cài đặt thành công!'],
  titleConfigCompleteFailed: [
    'Setup unsuccessful, Please try again!',
    'Cài đặt không thành công, vui lòng thử lại!',
  ],

  done: ['Done', 'Xong'],
  ok: ['OK', 'Chấp nhận'],
  cancel: ['Cancel', 'Huỷ'],
  confirm: ['Confirm', 'Xác nhận'],
  notification: ['Notification', 'Thông báo'],
  notify: ['Notification', 'Thông báo'],
  titleWarning: ['Warning', 'Cảnh báo'],
});
