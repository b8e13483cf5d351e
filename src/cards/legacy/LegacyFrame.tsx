/*
 * Draws the square tile of the older device cards and decides what a tap or a long press does. A
 * tap first calls `onPress`; then, depending on the mode, it opens the panel or calls
 * `onControlPress`, calls `onEditPress`, or toggles the selection. The menu and the panel share
 * one state, so at most one of them is open, and both receive the tile's measured position. The
 * cards supply `isActive` and `isLoading`, while the frame itself keeps the selection, the open
 * popup and the animations.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  type ColorValue,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import type { Rect } from '@/handles/overlays';
import { RotatingView } from '@/platform/views/RotatingView';
import { Icon } from '@/ui/Icon';
import { type AnimatedViewStyle, nativeDriver } from '@/ui/motion/animation';
import { OverlayFromOrigin } from '@/ui/overlays/OverlayFromOrigin';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { MenuBar } from '../popups/MoreMenu';
import { Checkmark } from '../tile/Checkmark';

interface LegacyCardHandle {
  /** Makes the tile wiggle until `stopWare` is called. */
  startWare(): void;
  stopWare(): void;
}

export interface LegacyCardProps {
  ref?: Ref<LegacyCardHandle>;
  /**
   * Also used as the height, so the tile is square.
   */
  width?: number;
  style?: StyleProp<ViewStyle>;
  iconName?: string;
  deviceName?: string;
  statusTitle?: string;
  loadingTitle?: string;
  backgroundColorActive?: ColorValue;
  backgroundColorInactive?: ColorValue;
  /** Colour of the icon, the name and the check mark. */
  iconColorActive?: ColorValue;
  iconColorInactive?: ColorValue;
  /** Colour of `statusTitle`. */
  titleColorActive?: ColorValue;
  titleColorInactive?: ColorValue;
  colorIndicator?: ColorValue;
  /** Whether the card controls a device. If neither this nor `selectMode` is set, the card edits a value. */
  isControl?: boolean;
  selectMode?: boolean;
  /**
   * With 'muti', a tap toggles the selection and the tile has a check mark. With 'onePress', a tap
   * only calls `onPress`.
   */
  typeSelectMode?: 'muti' | 'onePress';
  /** Whether the device is selected at first. */
  isSelect?: boolean;
  /** Whether a long press may open the card's menu. */
  longPress?: boolean;
  delayLongPress?: number;
  /**
   * Not read by the frame: cards hand it to `useControllableValue`, which limits the spinner with
   * it.
   */
  timeoutLoading?: number;
  /**
   * Called without a value on every tap, and with the new value when the user chooses a speed, brightness or colour in
   * the card's panel.
   */
  onPress?: (value?: unknown) => void;
  onLongPress?: () => void;
  onChangeSelect?: (isSelect: boolean) => void;
  onSelectSchedule?: () => void;
  onSelectHistory?: () => void;
  onSelectInfo?: () => void;
}

interface LegacyFrameProps extends LegacyCardProps {
  isActive: boolean;
  /** Whether the shadow has the colour of an active tile. By default it follows `isActive`. */
  hasLitShadow?: boolean;
  isLoading?: boolean;
  /**
   * Replaces the usual icon colour, except in select mode, where the icon has to show whether the
   * tile is chosen.
   */
  iconColor?: ColorValue;
  rotation?: { speed: number; periodMs: number };
  onControlPress?: () => void;
  onEditPress?: () => void;
  /** Panel that a tap opens instead of calling `onControlPress`. */
  panel?: ReactNode;
  /**
   * Whether the device only reports, like a sensor. A long press then opens the menu even without `isControl`, but not
   * in `selectMode`.
   */
  isReadOnly?: boolean;
}

const palette = common();
const FADE_MS = 300;
const WIGGLE_MS = 100;

/** Base of the older device cards. Renders the tile and handles taps and long presses. */
export function LegacyFrame({
  ref,
  width = 108,
  style,
  iconName,
  deviceName,
  statusTitle,
  backgroundColorActive = palette.DEVICE_BACKGROUND_COLOR_ACTIVE,
  backgroundColorInactive = palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  iconColorActive = palette.DEVICE_ICON_COLOR_ACTIVE,
  iconColorInactive = palette.DEVICE_ICON_COLOR_INACTIVE,
  titleColorActive = palette.DEVICE_TEXT_COLOR_ACTIVE,
  titleColorInactive = palette.DEVICE_TEXT_COLOR_INACTIVE,
  colorIndicator = '#fff',
  isControl = false,
  selectMode = false,
  typeSelectMode = 'muti',
  isSelect = false,
  longPress = true,
  delayLongPress = 1000,
  onPress,
  onLongPress,
  onChangeSelect,
  onSelectSchedule,
  onSelectHistory,
  onSelectInfo,
  isActive,
  hasLitShadow = isActive,
  isLoading = false,
  iconColor,
  rotation = { speed: 0, periodMs: 0 },
  onControlPress,
  onEditPress,
  panel,
  isReadOnly = false,
}: LegacyFrameProps) {
  const [isChosen, setIsChosen] = useState(isSelect);
  const isChoice = selectMode && !isControl;
  const [wasChoice, setWasChoice] = useState(isChoice);
  // Runs during the render, so the tile never appears with a selection from a mode it has left.
  // Without the reset, `isChosen` would keep the shadow lit after select mode ends.
  if (wasChoice !== isChoice) {
    setWasChoice(isChoice);
    if (!isChoice) setIsChosen(false);
  }

  const tile = useRef<View>(null);
  const [origin, setOrigin] = useState<Rect>();
  const [openPopup, setOpenPopup] = useState<'menu' | 'panel'>();
  // Measures again at each opening, since the tile may have scrolled or moved. The popup is opened
  // inside the callback because the position isn't known earlier.
  const openFromTile = (popup: 'menu' | 'panel') =>
    tile.current?.measureInWindow((x, y, measuredWidth, height) => {
      setOrigin({ x, y, width: measuredWidth, height });
      setOpenPopup(popup);
    });

  const press = () => {
    // Comes before the choice of mode, so the parent hears of a tap even where nothing else
    // happens, as with 'onePress'.
    onPress?.();
    // `isControl` wins over `selectMode`: a card with both still controls its device when tapped.
    if (isControl) {
      if (panel) openFromTile('panel');
      else onControlPress?.();
    } else if (!selectMode) {
      onEditPress?.();
    } else if (typeSelectMode === 'muti') {
      setIsChosen(!isChosen);
      // `isChosen` still has the value of this render here, so its negation is the new selection,
      // the same as the one just stored.
      onChangeSelect?.(!isChosen);
    }
  };
  // If this is false, a long press calls `onLongPress` instead. An editor therefore has no menu,
  // whatever `longPress` says.
  const hasMenu = longPress && (isReadOnly ? !selectMode : isControl);
  // A device that only reports has nothing to schedule, so its menu leaves out the first button.
  const buttons = [
    ...(isReadOnly ? [] : [{ iconName: 'today', onPress: onSelectSchedule }]),
    { iconName: 'history', onPress: onSelectHistory },
    { iconName: 'info', onPress: onSelectInfo },
  ];

  // Drives the opacity of a layer in the active colour that lies over the inactive background.
  // Opacity can be animated by the native driver, which a background colour can't.
  const activeOpacity = useFade(isChoice ? isChosen : isActive);
  const hasActiveColors = selectMode ? isChosen : isActive;
  const color = hasActiveColors ? iconColorActive : iconColorInactive;
  const textColor = hasActiveColors ? titleColorActive : titleColorInactive;
  const shadowColor = hasLitShadow || isChosen ? backgroundColorActive : backgroundColorInactive;
  const boxShadow = [{ offsetX: 0, offsetY: 1, blurRadius: 3, color: shadowColor }];

  return (
    <Animated.View style={[style, styles.holder, { width, height: width, boxShadow }, useWiggle(ref)]}>
      <PressArea
        ref={tile}
        accessibilityLabel={[deviceName, statusTitle].filter(Boolean).join(', ')}
        onPress={press}
        delayLongPress={delayLongPress}
        onLongPress={() => (hasMenu ? openFromTile('menu') : onLongPress?.())}
        style={[styles.tile, { backgroundColor: backgroundColorInactive }]}
      >
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: backgroundColorActive, opacity: activeOpacity, pointerEvents: 'none' },
          ]}
        />
        <View style={styles.top}>
          <RotatingView {...rotation} size={36}>
            <Icon name={iconName} size={36} color={selectMode ? color : (iconColor ?? color)} />
          </RotatingView>
          {selectMode && typeSelectMode === 'muti' ? (
            <Checkmark isChosen={isChosen} chosenColor={color} emptyColor={color} />
          ) : selectMode ? (
            <Icon name="more-horiz" size={24} color={color} />
          ) : isLoading ? (
            <ActivityIndicator size="small" color={colorIndicator} />
          ) : (
            <Text numberOfLines={1} style={[styles.text, styles.status, { color: textColor }]}>
              {statusTitle}
            </Text>
          )}
        </View>
        <Text numberOfLines={2} style={[styles.text, { color }]}>
          {deviceName}
        </Text>
      </PressArea>
      <MenuBar
        isOpen={openPopup === 'menu'}
        options={origin && { origin, buttons }}
        onClose={() => setOpenPopup(undefined)}
      />
      {panel && (
        <OverlayFromOrigin
          label={deviceName}
          isOpen={openPopup === 'panel'}
          origin={origin}
          onClose={() => setOpenPopup(undefined)}
        >
          {panel}
        </OverlayFromOrigin>
      )}
    </Animated.View>
  );
}

/** Animated value that moves to 1 while `isOn` is true, and to 0 otherwise. */
function useFade(isOn: boolean) {
  // Starts at the current state, so a tile that is active when mounted is drawn at 1 at once
  // instead of fading in.
  const [opacity] = useState(() => new Animated.Value(Number(isOn)));
  useEffect(() => {
    // A new animation on the same value replaces the running one. If the state flips halfway, the
    // fade turns back from the opacity reached.
    Animated.timing(opacity, {
      toValue: Number(isOn),
      duration: FADE_MS,
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity, isOn]);
  return opacity;
}

/**
 * Gives the parent the wiggle controls through `ref` and returns the style that tilts the tile.
 * The value runs from -1 to 1, with 0 for upright.
 */
function useWiggle(ref?: Ref<LegacyCardHandle>): AnimatedViewStyle {
  const [angle] = useState(() => new Animated.Value(0));
  useImperativeHandle(ref, () => {
    const rotateTo = (toValue: number) =>
      Animated.timing(angle, {
        toValue,
        duration: WIGGLE_MS,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
      });
    // The loop must not reset, or each round would jump back to the start angle. The first round
    // goes from 0 to 1 and then to -1; later rounds start from -1, where the last one ended. Each
    // round takes 200 ms.
    const wiggle = Animated.loop(Animated.sequence([rotateTo(1), rotateTo(-1)]), {
      resetBeforeIteration: false,
    });
    return {
      startWare: () => wiggle.start(),
      stopWare() {
        wiggle.stop();
        // Stopping leaves the tile at whatever tilt it had, so it is set upright here.
        angle.setValue(0);
      },
    };
  }, [angle]);
  // Values between the ends are interpolated: 0 gives no tilt, and 0.5 gives 0.6 degrees.
  const rotate = angle.interpolate({ inputRange: [-1, 1], outputRange: ['-1.2deg', '1.2deg'] });
  return { transform: [{ rotate }] };
}

const styles = StyleSheet.create({
  holder: { borderRadius: 10 },
  tile: {
    flex: 1,
    justifyContent: 'space-between',
    padding: 8,
    borderRadius: 10,
    overflow: 'hidden',
  },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: 14 },
  status: { flexShrink: 1 },
});
