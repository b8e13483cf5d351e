import isEqual from 'fast-deep-equal';
import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { overlays } from '@/handles/overlays';
import type { States } from '@/store/types';
import { usePressThrottle } from '@/ui/press/usePressThrottle';
import { askForPin } from '../pin/askForPin';
import type { MenuButton } from '../popups/MoreMenu';
import { ContainerDevice, type TileBaseProps } from '../tile/ContainerDevice';
import { useDevicePanel } from './useDevicePanel';
import { useSpinner } from './useSpinner';
import { useUnnoticedChange } from './useUnnoticedChange';
import { vibrateIfEnabled } from './vibrateIfEnabled';

export interface BaseControlProps extends Omit<TileBaseProps, 'bottomTitle' | 'rightTitle'> {
  /** Undefined until the device has reported. */
  states?: States;
  /** Whether the first report may still arrive. The card then shows as loading, not as failed. */
  isFirstStatePending?: boolean;
  /** Changes when a command has failed, so that the card stops waiting for a report. */
  verisonStates?: number;
  deviceName?: string;
  /** Id of the device. If another card with the same id replaces this card, the device's panel stays open. */
  deviceId?: string;
  /** Whether the device was removed from the home, or the user has left the home. */
  isGone?: () => boolean;
  statusTitle?: string;
  /** Style of the view around the tile. */
  style?: StyleProp<ViewStyle>;
  /** Whether a tap may control the device. */
  enableControl?: boolean;
  /** Whether a tap opens a panel with `renderContent` instead of calling `onControl`. */
  popUpControl?: boolean;
  renderContent?: () => ReactNode;
  notScaleAnimation?: boolean;
  onControl?: () => void;
  /** Whether `onControl` opens a screen. The card then shows no spinner, because no report will follow. */
  opensScreen?: boolean;
  /** Whether to ignore a tap on a tile that has just changed by itself. Such a tap was meant for the state before. */
  ignoresLateTaps?: boolean;
  /** Timeout for the device's report, in milliseconds. */
  timeoutLoading?: number;
  onRefreshState?: () => void;
  /** Whether the state can be requested now. If not, a tap controls the device without knowing its state. */
  canRefreshState?: () => boolean;
  onDeviceWakeup?: () => void;
  /** Called on every tap, even if the device is offline or hasn't reported yet. */
  onPressDevice?: () => void;
  isProtectedDevice?: boolean;
  /** The home's PIN: an empty string if the home has no PIN, undefined until the app has received the home's data. */
  currentPinCode?: string;
  /** Whether a long press opens a menu with `buttons`. */
  moreMenu?: boolean;
  buttons?: MenuButton[];
  onLongPress?: () => void;
}

/** Base of all device cards. Handles taps, long presses, the PIN check and the wait for the device's report. */
export function BaseControl(props: BaseControlProps) {
  const {
    states,
    isFirstStatePending = false,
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
    opensScreen = false,
    ignoresLateTaps = false,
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
    ...tileProps
  } = props;
  const holder = useRef<View>(null);
  const throttled = usePressThrottle();
  // `isEqual` makes the spinner wait for a changed state instead of for any report.
  const spinner = useSpinner(
    { states, verisonStates, loading, timeoutLoading, onRefreshState, isGone },
    isEqual,
  );

  const touchedAt = useRef(Number.NEGATIVE_INFINITY);
  const hasUnnoticedChange = useUnnoticedChange(states && tileProps.isActive);

  const isPending = isFirstStatePending && !states && !tileProps.isOffline;

  const openPanel = useDevicePanel(deviceId, popUpControl ? renderContent : undefined);
  const control = () => {
    if (!enableControl) return;
    if (popUpControl) {
      openPanel({ title: deviceName?.replace('\n', ', '), notScaleAnimation });
    } else if (opensScreen) {
      onControl?.();
    } else if (onControl) {
      spinner.run(onControl);
    }
  };

  const press = () => {
    onPressDevice?.();
    if (ignoresLateTaps && hasUnnoticedChange(touchedAt.current)) return;
    if (onControl) vibrateIfEnabled();
    if (tileProps.isOffline) {
      onDeviceWakeup?.();
    } else if (!states && canRefreshState?.() !== false) {
      spinner.requestState();
    } else if (isProtectedDevice && currentPinCode !== '') {
      // `control` sends the command that was right at the time of the tap. If a door locks itself while the user types
      // the PIN, a new command would unlock it again.
      askForPin(() => isGone?.() || control(), deviceName?.replace('\n', ', '));
    } else {
      control();
    }
  };

  const isLongPress = useRef(false);
  const longPress = () => {
    isLongPress.current = true;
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
        touchedAt.current = performance.now();
        isLongPress.current = false;
      }}
      // Prevents the click that a browser sends after a long press. It would hit the menu that has just opened.
      onTouchEnd={(event) => isLongPress.current && event.preventDefault()}
    >
      <ContainerDevice
        {...tileProps}
        width={width}
        iconName={iconName}
        bottomTitle={deviceName}
        rightTitle={isPending ? '' : statusTitle}
        loading={isPending || (popUpControl ? loading : spinner.isSpinning)}
        error={error && !isPending && !spinner.isSpinning}
        onPress={() => throttled(press)}
        onLongPress={longPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({ holder: { borderRadius: 10, overflow: 'visible' } });
