import isEqual from 'fast-deep-equal';
import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { overlays } from '@/handles/overlays';
import type { States } from '@/store/types';
import { usePressThrottle } from '@/ui/press/pressThrottle';
import { askForPin } from '../pin/askForPin';
import type { MenuButton } from '../popups/MoreMenu';
import { ContainerDevice, type TileLook } from '../tile/ContainerDevice';
import { useDevicePanel } from './useDevicePanel';
import { useSpinner } from './useSpinner';
import { vibrateIfWanted } from './vibrateIfWanted';

export interface BaseControlProps extends Omit<TileLook, 'bottomTitle' | 'rightTitle'> {
  /** None until the device has reported. */
  states?: States;
  /** The first report is on its way: nothing is wrong yet. */
  isAwaited?: boolean;
  /** Another number is news from the device, even when the states are the same. */
  verisonStates?: number;
  deviceName?: string;
  /** A list may draw another card for the same device: an open panel goes on with that one. */
  deviceId?: string;
  /** The device has left the home, or the user the home. */
  isGone?: () => boolean;
  statusTitle?: string;
  /** The style of the holder around the tile. */
  style?: StyleProp<ViewStyle>;
  /** False: a tap never controls the device. */
  enableControl?: boolean;
  /** A tap opens what `renderContent` draws instead of calling `onControl`. */
  popUpControl?: boolean;
  renderContent?: () => ReactNode;
  notScaleAnimation?: boolean;
  onControl?: () => void;
  /** `onControl` opens something, so there is no device to wait for. */
  isOpener?: boolean;
  /** How long to wait for the device at most, in milliseconds. */
  timeoutLoading?: number;
  onRefreshState?: () => void;
  /** False: nobody could tell the state now, so a tap controls the device without it. */
  canRefreshState?: () => boolean;
  onDeviceWakeup?: () => void;
  /** Called first on every tap. */
  onPressDevice?: () => void;
  isProtectedDevice?: boolean;
  /** Empty when the home has none; undefined while that isn't known. */
  currentPinCode?: string;
  /** A long press opens `buttons`. */
  moreMenu?: boolean;
  buttons?: MenuButton[];
  onLongPress?: () => void;
}

/** What all device cards share: what a tap and a long press lead to, and how long the card waits for its device. */
export function BaseControl(props: BaseControlProps) {
  const {
    states,
    isAwaited: isReportAwaited = false,
    verisonStates,
    deviceName,
    deviceId,
    isGone,
    statusTitle = 'on',
    width = 108,
    iconName = 'photo',
    style,
    enableControl = true,
    popUpControl = false,
    renderContent,
    notScaleAnimation = false,
    onControl,
    isOpener = false,
    timeoutLoading,
    loading,
    error = false,
    onRefreshState,
    canRefreshState,
    onDeviceWakeup,
    onPressDevice,
    isProtectedDevice = false,
    currentPinCode,
    moreMenu = true,
    buttons,
    onLongPress,
    ...look
  } = props;
  const holder = useRef<View>(null);
  const throttled = usePressThrottle();
  // What was switched has obeyed once its state is another one.
  const spinner = useSpinner(
    { states, verisonStates, loading, timeoutLoading, onRefreshState, isGone },
    isEqual,
  );

  const isAwaited = isReportAwaited && !states && !look.isOffline;

  const openPanel = useDevicePanel(deviceId, popUpControl ? renderContent : undefined);
  const control = () => {
    if (!enableControl) return;
    if (popUpControl) {
      openPanel({ title: deviceName?.replace('\n', ', '), notScaleAnimation });
    } else if (isOpener) {
      onControl?.();
    } else if (onControl) {
      spinner.run(onControl);
    }
  };

  const press = () => {
    onPressDevice?.();
    if (onControl) vibrateIfWanted();
    if (look.isOffline) {
      onDeviceWakeup?.();
    } else if (!states && canRefreshState?.() !== false) {
      spinner.ask();
    } else if (isProtectedDevice && currentPinCode !== '') {
      // As it was asked for: a door that locks itself meanwhile must not be opened by who wanted to lock it.
      askForPin(() => isGone?.() || control());
    } else {
      control();
    }
  };

  const isHeld = useRef(false);
  const longPress = () => {
    isHeld.current = true;
    if (!moreMenu) {
      onLongPress?.();
      return;
    }
    holder.current?.measureInWindow((x, y, measuredWidth, height) => {
      onLongPress?.();
      if (buttons) overlays.moreMenu?.show({ origin: { x, y, width: measuredWidth, height }, buttons });
    });
  };

  return (
    <View
      ref={holder}
      style={[style, styles.holder, { width, height: width }]}
      onTouchStart={() => {
        isHeld.current = false;
      }}
      // A browser would click on what the long press has opened under the finger.
      onTouchEnd={(event) => isHeld.current && event.preventDefault()}
    >
      <ContainerDevice
        {...look}
        width={width}
        iconName={iconName}
        bottomTitle={deviceName}
        rightTitle={isAwaited ? '' : statusTitle}
        loading={isAwaited || (popUpControl ? loading : spinner.isSpinning)}
        error={error && !isAwaited && !spinner.isSpinning}
        onPress={() => throttled(press)}
        onLongPress={longPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({ holder: { borderRadius: 10, overflow: 'visible' } });
