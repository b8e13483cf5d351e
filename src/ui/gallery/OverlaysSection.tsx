/*
 * Opens each kind of overlay from a grid of buttons, and shows two sliders below it. A table maps
 * each button's title to a function that calls the overlay's handle through a ref. Choices made in
 * the overlays and movements of the sliders come back through callbacks into one status text,
 * which shows the latest result. The overlays themselves are mounted once, after the scrolling
 * page.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  ActionSheet,
  Alert,
  Body,
  ButtonOverlay,
  Icon,
  Loading,
  ModalFromRight,
  MoreAction,
  Row,
  RowInput2,
  Swiper,
  SwiperWithOverlay,
  TimePicker,
} from '..';
import type { DialogHandle } from '../dialog/Alert';
import type { LoadingHandle } from '../overlays/Loading';
import type { MoreActionHandle } from '../panels/MoreAction';
import type { SheetHandle } from '../sheets/useSheet';
import type { SwiperHandle } from '../sliders/Swiper';
import type { TimePickerHandle } from '../timePicker/TimePicker';

/**
 * How long the loading overlay stays up before the timer hides it.
 */
const LOADING_MS = 1500;

export function OverlaysSection() {
  // Each result replaces the one before. The second slider's header shows the same text, so its
  // percentage can be read while the value changes.
  const [status, setStatus] = useState('');
  // One dialog serves three of the buttons, because title, message and buttons are passed anew
  // with every `alert()` call. The dialog behind `input` gets its content as props instead, so it
  // is opened with a plain `open()`.
  const alert = useRef<DialogHandle>(null);
  const input = useRef<DialogHandle>(null);
  const loading = useRef<LoadingHandle>(null);
  const sheet = useRef<SheetHandle>(null);
  const side = useRef<SheetHandle>(null);
  const time = useRef<TimePickerHandle>(null);
  const bar = useRef<MoreActionHandle>(null);
  // Belongs to the first slider, which starts at 60. The `Level 30` button moves it from code,
  // without a touch.
  const level = useRef<SwiperHandle>(null);

  // The keys are used as button titles and as React keys, and their order is the order of the
  // buttons. To add another overlay to the page, add an entry here and mount the component below.
  const openers: Record<string, () => void> = {
    Notice: () =>
      alert.current?.alert({
        title: 'Notification',
        message: "Phone number can't blank",
        leftButton: { text: 'OK' },
      }),
    // Only `Delete` has a handler, so the status stays as it was after `Cancel`.
    Question: () =>
      alert.current?.alert({
        title: 'Delete room',
        message: 'Do you want to delete this room and everything in it?',
        leftButton: { text: 'Cancel' },
        rightButton: { text: 'Delete', onPress: () => setStatus('deleted') },
      }),
    'Three buttons': () =>
      alert.current?.alert({
        title: 'New firmware',
        message: 'Version 12 can be installed',
        width: 320,
        leftButton: { text: 'Ignore' },
        middleButton: { text: 'Remind later' },
        rightButton: { text: 'View detail' },
      }),
    'Text field': () => input.current?.open(),
    // Nothing else on the page hides the loading overlay, so the timer has to. If the section has
    // been unmounted by then, the ref is null and `?.` turns the call into nothing.
    Loading: () => {
      loading.current?.show();
      setTimeout(() => loading.current?.hide(), LOADING_MS);
    },
    'Action sheet': () => sheet.current?.show(),
    'Side sheet': () => side.current?.show(),
    Time: () =>
      time.current?.show({
        currentHour: 1,
        currentMinute: 2,
        currentSecond: 3,
        // Joins the chosen values with commas, so 1, 2 and 3 would read `1,2,3`.
        onConfirm: (values) => setStatus(values.join()),
      }),
    'Action bar': () =>
      bar.current?.show({
        leftButton: {},
        middleButton: { title: 'Add to room', onPress: () => setStatus('add') },
        rightButton: { onPress: () => bar.current?.hide() },
      }),
    'Level 30': () => level.current?.snapToValue(30),
  };

  // The first slider reports through two callbacks with different words, `level` for value changes
  // and `sent` for completion, so the status tells which of them ran last. The dialog with the PIN
  // field and the one for alerts are separate instances, each with its own ref.
  return (
    <Body>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="status" style={styles.white}>
          {status || 'Nothing yet'}
        </Text>
        <View style={styles.buttons}>
          {Object.entries(openers).map(([title, open]) => (
            <ButtonOverlay key={title} title={title} height={40} widthButton={150} onPress={open} />
          ))}
        </View>
        <View style={styles.buttons}>
          <Swiper
            ref={level}
            initialValue={60}
            levelTitle="Brightness"
            onValueChange={(value) => setStatus(`level ${value}`)}
            onSwiperComplete={(value) => setStatus(`sent ${value}`)}
          />
          <SwiperWithOverlay
            initialValue={40}
            scaleWhenPress
            accessibilityLabel="Volume"
            renderHeader={() => <Text style={styles.white}>{status}</Text>}
            onValueChange={(value) => setStatus(`${value}%`)}
          >
            <Icon name="volume-up" size={30} color="white" />
          </SwiperWithOverlay>
        </View>
      </ScrollView>
      <ActionSheet
        ref={sheet}
        title="Sort by"
        titleStyle={styles.large}
        message="The list keeps this order"
        messageStyle={styles.white}
        bottomTitle="Cancel"
        bottomStyle={styles.large}
        renderCheckSelect
        checkSelect={1}
        options={[
          { title: 'Name', onPress: () => setStatus('by name') },
          { title: 'Type', onPress: () => setStatus('by type') },
          { title: 'With an icon', leftIconName: 'camera', onPress: () => setStatus('icon') },
          { title: 'Delete', isDanger: true, onPress: () => setStatus('deleted') },
        ]}
      />
      <ModalFromRight ref={side} label="Side sheet">
        <Row leftTitle="In the side sheet" rightIconName="chevron-right" />
      </ModalFromRight>
      <TimePicker
        ref={time}
        fulltime
        pickerTitleText="Select timer"
        pickerConfirmBtnText="Confirm"
        pickerCancelBtnText="Cancel"
        hourTitle="Hours"
        minuteTitle="Minute"
        secondTitle="Second"
      />
      <MoreAction ref={bar} />
      <Alert
        ref={input}
        renderContent={() => <RowInput2 autoFocus placeholder="PIN" typeInput="password" />}
        hasTextInput
        leftButton={{ text: 'Cancel' }}
        rightButton={{ text: 'OK', unHide: true }}
      />
      <Alert ref={alert} />
      <Loading ref={loading} loadingRef />
    </Body>
  );
}

/**
 * `buttons` wraps, so the same style serves the grid of openers and the row of sliders on any
 * screen width.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  white: { color: 'white', fontSize: 16 },
  large: { fontSize: 20 },
});
