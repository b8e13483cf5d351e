/*
 * Shows a camera's live video or a recording from a chosen date and time, with its snapshots
 * below. The outer component looks up the camera and waits for the slide-in before it mounts the
 * inner one, which owns the stream, the full-screen state and the time selection. The video player
 * reports stops and retries to the stream hook, which answers with a new address. The chosen date
 * and time have no effect on the video until the user presses the play button.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { formatTimeOfDay, getDate, getTime } from '@/store/automations/dateTimeUtils';
import { useAppStore, useCanEdit } from '@/store/hooks';
import { getCameraDetail } from '@/store/selectors/cameraSelectors';
import type { CameraRecord, Id } from '@/store/types';
import { cameraStrings } from '@/strings';
import {
  ActionSheet,
  Body,
  ButtonOverlay,
  CustomNavBar,
  FormRow,
  RowGroup,
  SingleTabView,
  TimePicker,
} from '@/ui';
import { Calendar } from '@/ui/calendar/Calendar';
import { LockableScrollView } from '@/ui/drag/LockableScrollView';
import { isTablet } from '@/ui/layout';
import { paneWidth } from '@/ui/screenSize';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import type { TimePickerHandle } from '@/ui/timePicker/TimePicker';
import { supportsFullScreen, useFullScreen } from '@/ui/video/useFullScreen';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { CameraSnapshots } from './CameraSnapshots';
import { useCameraStream } from './useCameraStream';

interface CameraPlayerProps {
  /** The camera, or only its id when a link or notification opens the screen. */
  camera?: CameraRecord | Id;
}

/** Approximate duration of the screen's slide-in. The player starts afterwards. */
const SLIDE_IN_MS = 400;

export function CameraPlayer({ camera: cameraOrId }: CameraPlayerProps) {
  const store = useAppStore();
  // Looked up once, without a subscription, so later changes in the store don't replace the camera
  // while its video plays.
  const [camera] = useState(() => getCameraDetail(store.getState(), { camera: cameraOrId }));
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), SLIDE_IN_MS);
    // Cancels the start if the user leaves the screen before the delay is over.
    return () => clearTimeout(timer);
  }, []);
  return (
    <Body rightImage paddingLeft={false}>
      {isReady && <Player camera={camera} />}
    </Body>
  );
}

const earliestDate = { year: 2015, month: 1, day: 1 };

/**
 * A separate component, so that its hooks, including the one that builds the stream address, first
 * run when the slide-in is over. The camera may be undefined; the title then falls back to a
 * general text.
 */
function Player({ camera }: { camera?: CameraRecord }) {
  const canEdit = useCanEdit();
  // The two try functions are a fallback pair: a stop switches from the local to the external
  // address, and a retry returns to the local one if the external live stream was showing.
  const { address, isLive, showLive, playFrom, tryExternalStream, tryLocalStream } = useCameraStream(camera);
  const { isFull, changeFull } = useFullScreen((next) => {
    // Only a tablet asks the navigation to fill the window or to undo that.
    if (isTablet) navigation.fillWindow(next);
  });
  // Toggled by the player's replay button. Closing the rows keeps the chosen date and time.
  const [isChoosingTime, setIsChoosingTime] = useState(false);
  // getDate is passed, not called, so it runs only for the first render. The calendar's latest
  // date, in contrast, is computed anew on each render, so it moves on if the screen stays open
  // past midnight.
  const [date, setDate] = useState(getDate);
  const [time, setTime] = useState(getTime);
  const calendar = useRef<SheetHandle>(null);
  const timePicker = useRef<TimePickerHandle>(null);

  // The page around the full-screen video is hidden but stays mounted, so that the stream isn't interrupted.
  const pageStyle = isFull && styles.hidden;
  return (
    <>
      <View style={pageStyle}>
        <CustomNavBar title={cameraStrings.camera} />
        <View style={styles.header}>
          <SingleTabView tabLabel={camera?.name || cameraStrings.camera} />
        </View>
      </View>
      <VideoPlayer
        address={address}
        onStop={tryExternalStream}
        onRetry={tryLocalStream}
        onReplay={() => setIsChoosingTime(!isChoosingTime)}
        liveButton={isLive ? undefined : { title: cameraStrings.goLiveTitle, onPress: showLive }}
        isFull={isFull}
        onChangeFull={supportsFullScreen ? changeFull : undefined}
        style={isFull ? styles.full : styles.video}
      />
      <LockableScrollView style={pageStyle} contentContainerStyle={styles.page}>
        {isChoosingTime && (
          <>
            <RowGroup>
              <FormRow
                leftTitle={cameraStrings.date}
                rightTitle={`${date.day}/${date.month}/${date.year}`}
                onPress={() => calendar.current?.show()}
              />
              <FormRow
                leftTitle={cameraStrings.time}
                rightTitle={formatTimeOfDay(time)}
                onPress={() =>
                  timePicker.current?.show({
                    currentHour: time.hour,
                    currentMinute: time.minutes,
                    // The picker's values hold the hour at index 1 and the minute at index 3: 14
                    // and 5 there give 14:05. The state calls the field minutes, but playFrom
                    // expects minute, so the play button renames it.
                    onConfirm: (values) => setTime({ ...time, hour: values[1], minutes: values[3] }),
                  })
                }
              />
            </RowGroup>
            <ButtonOverlay
              isActive
              widthButton={VIDEO_WIDTH}
              title={cameraStrings.playCurrentTime}
              onPress={() => playFrom({ date, time: { hour: time.hour, minute: time.minutes } })}
            />
          </>
        )}
        {canEdit && camera?.device && (
          <RowGroup>
            <FormRow
              leftTitle={cameraStrings.settingCamera}
              onPress={() => navigation.open('settingCamera', { camera })}
            />
          </RowGroup>
        )}
        <CameraSnapshots camera={camera} />
      </LockableScrollView>
      <TimePicker
        ref={timePicker}
        pickerTitleText={cameraStrings.selectTimer}
        pickerConfirmBtnText={cameraStrings.confirm}
        pickerCancelBtnText={cameraStrings.cancel}
        hourTitle={cameraStrings.hour}
        minuteTitle={cameraStrings.minute}
      />
      <ActionSheet
        ref={calendar}
        renderMiddle={() => (
          <Calendar
            value={date}
            earliest={earliestDate}
            latest={getDate()}
            onChange={(chosen) => {
              // A chosen day closes the sheet at once, with no separate confirmation.
              calendar.current?.hide();
              setDate(chosen);
            }}
          />
        )}
        bottomTitle={cameraStrings.cancel}
        defaultWidth
      />
    </>
  );
}

/**
 * Leaves 16 on each side, matching the video's margins. The styles below read it while the module
 * loads, so it has to be declared before them.
 */
const VIDEO_WIDTH = paneWidth - 32;

/**
 * On a phone the video keeps 16:9: a pane 390 wide gives 358 by about 201. In full screen, flex
 * lets it take the space that the hidden header and page give up.
 */
const styles = StyleSheet.create({
  header: { height: 71 },
  video: {
    height: isTablet ? 300 : (VIDEO_WIDTH * 9) / 16,
    marginTop: 22,
    marginHorizontal: 16,
    borderRadius: 12,
  },
  full: { flex: 1 },
  hidden: { display: 'none' },
  page: { gap: 16, padding: 16, paddingTop: 22, paddingBottom: 22 },
});
