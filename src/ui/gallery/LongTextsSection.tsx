/*
 * Fills bars, buttons, fields, rows and overlays with long Vietnamese texts, so that wrapping,
 * cutting off and accents can be checked on one page. The overlays are mounted along with the page
 * and stay idle until a control calls their handle: the first button opens the dialog, the pair of
 * buttons opens the time picker and the sheet, and the first row shows the banner.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ActionSheet,
  Alert,
  Body,
  Button,
  ButtonLabel,
  ButtonLabelBorder,
  ButtonOverlay,
  Checkbox,
  CustomNavBar,
  Input,
  Row,
  RowInput,
  RowLabel,
  RowSwitch,
  SingleTabView,
  SmartNotify,
  TimePicker,
} from '..';
import type { DialogHandle } from '../dialog/Alert';
import type { BannerHandle } from '../panels/SmartNotify';
import type { SheetHandle } from '../sheets/useSheet';
import type { TimePickerHandle } from '../timePicker/TimePicker';

/**
 * For controls that matter here only for their look. The time picker also gets it, so a confirmed
 * time is dropped.
 */
const noop = () => {};

/** Shows how the components cope with long texts. */
export function LongTextsSection() {
  // The handles of the four overlays at the end of the page. They are null until the overlays have
  // mounted, which is why the calls use `?.`.
  const alert = useRef<DialogHandle>(null);
  const sheet = useRef<SheetHandle>(null);
  const time = useRef<TimePickerHandle>(null);
  const banner = useRef<BannerHandle>(null);
  // Combines the hardest case for the dialog: a long title, a long message and three labelled
  // buttons that have to share a width of 320. The buttons have no handlers of their own.
  const openDialog = () =>
    alert.current?.alert({
      title: 'Không thể kết nối với bộ điều khiển trung tâm',
      message: 'Vui lòng kiểm tra lại đường truyền mạng của bộ điều khiển rồi thử lại sau ít phút.',
      width: 320,
      leftButton: { text: 'Bỏ qua' },
      middleButton: { text: 'Nhắc lại sau' },
      rightButton: { text: 'Xem chi tiết' },
    });
  // Starts at 1 hour, 2 minutes and 3 seconds, three different values, so a mix-up of the columns
  // would be visible.
  const openTime = () =>
    time.current?.show({ currentHour: 1, currentMinute: 2, currentSecond: 3, onConfirm: noop });
  // The overlays are siblings of the tab view, not children of the scroll view, so they neither
  // scroll with the page nor take part in its padding and gaps.
  return (
    <Body>
      <CustomNavBar
        title="Thiết lập mạng cho bộ điều khiển trung tâm"
        renderRight={() => <ButtonLabelBorder title="Hoàn thành" onPress={noop} />}
      />
      <SingleTabView tabLabel="Danh sách thiết bị chưa được phân tầng">
        <ScrollView contentContainerStyle={styles.page}>
          <Button title="Đăng ký tài khoản bằng số điện thoại di động" onPress={openDialog} />
          <ButtonLabel firstTitle="Bạn chưa nhận được mã xác thực?" title="Gửi lại mã" onPress={noop} />
          <ButtonOverlay {...{ title: 'Khởi động lại bộ điều khiển trung tâm', loading: true }} />
          <View style={styles.pair}>
            <ButtonOverlay title="Chọn thời gian" widthButton={150} onPress={openTime} />
            <ButtonOverlay title="Sắp xếp" widthButton={150} onPress={() => sheet.current?.show()} />
          </View>
          <Input placeholder="Nhập lại mật khẩu mới của bạn một lần nữa" />
          <Checkbox
            title="Tôi đã đọc và đồng ý với mọi điều khoản trong "
            title2="Chính sách bảo mật thông tin"
          />
          <View>
            <Row
              firstBorder
              leftIconName="lock"
              leftTitle="Đồng bộ trạng thái thiết bị"
              subTitle="Lần đồng bộ gần nhất: thứ Ba, ngày 24 tháng 12"
              rightTitle="Không hoạt động"
              rightIconName="chevron-right"
              onPress={() => banner.current?.show({ title: 'Không thể lưu thay đổi, vui lòng thử lại' })}
            />
            <RowSwitch
              leftTitle="Tự động cập nhật phần mềm hệ thống"
              subTitle="Chỉ khi không có ai sử dụng"
              rightTitle="Đang tắt"
            />
            <RowInput lastBorder leftTitle="Tên bộ điều khiển" placeholder="Nhập tên bộ điều khiển" />
          </View>
          <RowLabel leftTitle="Thiết bị đầu ra của ngữ cảnh" rightTitle="Trạng thái mong muốn" />
        </ScrollView>
      </SingleTabView>
      <Alert ref={alert} />
      <ActionSheet
        ref={sheet}
        title="Sắp xếp thiết bị yêu thích theo thứ tự"
        message="Thứ tự này chỉ áp dụng cho tài khoản của bạn"
        bottomTitle="Huỷ"
        renderCheckSelect
        options={[
          { title: 'Theo thời gian thiết bị được thêm vào nhà' },
          { title: 'Theo phòng và theo tầng của từng thiết bị', leftIconName: 'home' },
        ]}
      />
      <TimePicker
        ref={time}
        fulltime
        pickerTitleText="Chọn thời gian hẹn giờ"
        pickerConfirmBtnText="Xác nhận"
        pickerCancelBtnText="Huỷ bỏ"
        hourTitle="Giờ"
        minuteTitle="Phút"
        secondTitle="Giây"
      />
      <SmartNotify ref={banner} />
    </Body>
  );
}

/**
 * The pair of buttons needs 150 + 12 + 150 = 312 in width. With the page's padding of 16 on both
 * sides that makes 344, so wider buttons would soon overflow a narrow phone.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 10 },
  pair: { flexDirection: 'row', gap: 12 },
});
