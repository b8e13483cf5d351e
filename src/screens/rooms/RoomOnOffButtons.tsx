/*
 * Draws a round "on" and a round "off" button for a room, lit according to the state in the store
 * and not to the last press. A press looks up the room's devices and sends them one common
 * command, at most once a second for both buttons together. A long press on "off" opens a sheet
 * that offers to switch off the whole house.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { showBanner } from '@/handles/feedback';
import { useAppSelector, useAppStore } from '@/store/hooks';
import {
  getListDeviceCanControlOnOffInRoom,
  getListDeviceCanControlOnOffInTheHouse,
  getStatusAllOffInRoom,
  getStatusAllOnInRoom,
} from '@/store/selectors/roomDetailSelectors';
import type { DeviceRecord, RoomRecord } from '@/store/types';
import { deviceInfoStrings } from '@/strings';
import { ActionSheet } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';

const palette = common();

const MIN_INTERVAL_MS = 1000;

/** Buttons that switch all switches, fans and lights of a room on or off. */
export function RoomOnOffButtons({ room }: { room: RoomRecord }) {
  const store = useAppStore();
  const isAllOn = useAppSelector((state) => getStatusAllOnInRoom(state, { room }));
  const isAllOff = useAppSelector((state) => getStatusAllOffInRoom(state, { room }));
  const sheet = useRef<SheetHandle>(null);
  // Holds the running timer, and undefined when a press is allowed. A ref is enough, as nothing on
  // screen depends on it.
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops the timer when the buttons disappear.
  useEffect(() => () => clearTimeout(pause.current), []);

  const press = (on: boolean) => {
    // A press on "off" 400 ms after one on "on" ends here with a warning. It doesn't restart the
    // timer, so the wait stays at one second from the accepted press.
    if (pause.current) {
      showBanner(deviceInfoStrings.timeControlDevice, { type: 'warning' });
      return;
    }
    pause.current = setTimeout(() => {
      pause.current = undefined;
    }, MIN_INTERVAL_MS);
    // Reads the store at the time of the press, so the component needn't render again whenever the
    // list of devices changes.
    switchDevices(getListDeviceCanControlOnOffInRoom(store.getState(), { room }), on);
  };

  return (
    <View style={styles.buttons}>
      <RoundButton title={deviceInfoStrings.on} room={room} isLit={isAllOn} onPress={() => press(true)} />
      <RoundButton
        title={deviceInfoStrings.off}
        room={room}
        isLit={isAllOff}
        onPress={() => press(false)}
        onLongPress={() => sheet.current?.show()}
      />
      <ActionSheet
        ref={sheet}
        options={[
          {
            title: deviceInfoStrings.turnOffAllDeviceInHouse,
            // Goes straight to `switchDevices`, so the one-second pause neither blocks it nor
            // starts with it.
            onPress: () => switchDevices(getListDeviceCanControlOnOffInTheHouse(store.getState()), false),
          },
        ]}
        bottomTitle={deviceInfoStrings.cancel}
      />
    </View>
  );
}

/** Switches the devices on or off. Ignores errors, because `controlDevices` has already shown them. */
function switchDevices(devices: DeviceRecord[], on: boolean): void {
  // Without devices there is nothing to command, so no request is sent.
  if (devices.length === 0) return;
  const ids = devices.map(({ devid }) => devid);
  connection.controlDevices(ids, { command: 'OnOff', params: { on } }).catch(() => {});
}

interface RoundButtonProps {
  title: string;
  room: RoomRecord;
  isLit: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

/**
 * `handlers` carries `onPress` and, for the "off" button, `onLongPress`. The room's name in the
 * label tells apart the buttons of several rooms for screen readers.
 */
const RoundButton = ({ title, room, isLit, ...handlers }: RoundButtonProps) => (
  <PressArea
    {...handlers}
    accessibilityLabel={`${title}, ${room.name}`}
    aria-selected={isLit}
    style={[styles.button, isLit && { backgroundColor: palette.BUTTON_BACKGROUND_ONOFF }]}
  >
    <Text style={[styles.title, isLit && styles.onLight]}>{title}</Text>
  </PressArea>
);

const DIAMETER = 54;
const GAP = 10;
/**
 * Width of both buttons with their gap, 2 * 54 + 10 = 118, for layouts that must leave room for
 * them. It uses the same constants as the styles and so follows their changes.
 */
export const onOffWidth = 2 * DIAMETER + GAP;

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: GAP },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
    overflow: 'hidden',
    userSelect: 'none',
  },
  title: { color: 'white', fontSize: palette.FONT_SIZE_CONTENT, fontWeight: '600' },
  onLight: { color: 'black' },
});
