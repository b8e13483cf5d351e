import { memo, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { PressArea, type PressAreaProps } from '@/ui/press/PressArea';
import { useStableHandlers } from '@/ui/press/useStableHandlers';
import { common } from '@/ui/theme';
import { getDeviceIconSize } from '@/ui/theme/selectedIconSizes';
import {
  ContainerDeviceState,
  type DeviceStateBaseProps,
  describeState,
  splitStateText,
} from './ContainerDeviceState';
import { FixedSizeText } from './FixedSizeText';
import {
  fitStateText,
  fitTileTexts,
  getMaxNameFontSize,
  LINE_HEIGHT_RATIO,
  MAX_FONT_SIZE_RATIO,
} from './fitTileTexts';
import { PulsingView } from './PulsingView';
import { TileIcon } from './TileIcon';
import { usePressScale } from './usePressScale';

export interface TileBaseProps extends DeviceStateBaseProps {
  /** Width and height of the tile. */
  width?: number;
  iconName?: string;
  /** The device's name, optionally followed by a line break and its room. */
  bottomTitle?: string;
  /** Whether a press shows a ripple. Otherwise the tile fades. */
  materialButton?: boolean;
  borderRadius?: number;
  delayLongPress?: number;
  /** Whether the tile grows while it is pressed. iOS only. */
  scaleOnPress?: boolean;
  /** Whether the tile has a background colour. Despite the name, nothing is animated. */
  backgroundAnimation?: boolean;
  backgroundColorActive?: ColorValue;
  backgroundColorInactive?: ColorValue;
  /** Colour of the icon and the name. */
  iconColorActive?: ColorValue;
  iconColorInactive?: ColorValue;
  /** Colour of the icon alone, active or not. */
  iconColor?: ColorValue;
  numberOfLines?: number;
  fontSizeBottomText?: number;
  /** Role for screen readers. Default: "button". */
  role?: PressAreaProps['role'];
  'aria-checked'?: boolean;
  /** Whether to make the icon slightly smaller. */
  scaleIcon?: boolean;
  /** Renders custom content at the top left instead of the icon. */
  renderLeft?: (iconSize: number) => ReactNode;
  styleContainer?: StyleProp<ViewStyle>;
  viewTopStyle?: StyleProp<ViewStyle>;
  styleTextBottom?: StyleProp<ViewStyle>;
  styleBottomTitle?: StyleProp<TextStyle>;
}

export interface ContainerDeviceProps extends TileBaseProps {
  onPress?: () => void;
  onLongPress?: () => void;
}

const palette = common();
const PADDING = 8;
/** A press on a tile that lasts longer is a long press. */
export const LONG_PRESS_MS = 1000;
/** From this width on, as on tablets, a tile has larger texts and a larger icon. */
const LARGE_TILE_WIDTH = 140;
/** Largest icon, as a fraction of the tile's inner width. Leaves room for the texts in small tiles. */
const MAX_ICON_RATIO = 0.42;

/**
 * Square tile of a device. A home may have hundreds of tiles, so each one re-renders only when one of `comparedProps`
 * changes. New callbacks take effect without a re-render.
 */
export function ContainerDevice({ onPress, onLongPress, ...tileProps }: ContainerDeviceProps) {
  return <Tile {...tileProps} {...useStableHandlers({ onPress, onLongPress })} />;
}

const comparedProps = [
  'width',
  'bottomTitle',
  'iconName',
  'rightTitle',
  'rightTitleBottom',
  'spokenTitle',
  'isActive',
  'loading',
  'error',
  'renderLeft',
  'renderRight',
  'iconColor',
  'renderLoading',
  'isOffline',
  'fontSizeBottomText',
  'backgroundAnimation',
  'styleContainer',
  'styleTextBottom',
  'viewTopStyle',
  'aria-checked',
] as const;

const arePropsEqual = (before: TileBaseProps, now: TileBaseProps) =>
  comparedProps.every((name) => before[name] === now[name]);

const Tile = memo(function Tile(props: ContainerDeviceProps) {
  const {
    width = 108,
    iconName = 'camera',
    bottomTitle = 'Downlight',
    isActive = true,
    materialButton = true,
    borderRadius = 10,
    delayLongPress = LONG_PRESS_MS,
    scaleOnPress = true,
    backgroundAnimation = true,
    backgroundColorActive = palette.DEVICE_BACKGROUND_COLOR_ACTIVE,
    backgroundColorInactive = palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
    iconColorActive = palette.DEVICE_ICON_COLOR_ACTIVE,
    iconColorInactive = palette.DEVICE_ICON_COLOR_INACTIVE,
    numberOfLines = 2,
    fontSizeBottomText = width < LARGE_TILE_WIDTH ? palette.FONT_SIZE_CONTENT : palette.FONT_SIZE_TITLE,
    scaleIcon = false,
    renderLeft,
    onPress,
    onLongPress,
  } = props;
  // The name and the room are separate texts, so that a long name doesn't push the room off the tile.
  const [name, room] = bottomTitle.split('\n');
  const pressScale = usePressScale(scaleOnPress);
  const color = isActive ? iconColorActive : iconColorInactive;
  const backgroundColor = isActive ? backgroundColorActive : backgroundColorInactive;
  const innerWidth = width - 2 * PADDING;
  const { iconSize, fontSize: stateSize } = fitStateText(
    props.renderRight ? [''] : splitStateText(props),
    innerWidth,
    getDeviceIconSize(innerWidth, MAX_ICON_RATIO, width < LARGE_TILE_WIDTH ? 1 : 1.25),
    Math.min(fontSizeBottomText, innerWidth * MAX_FONT_SIZE_RATIO),
  );
  const { fontSize, lines, roomSize } = fitTileTexts(
    name,
    room,
    { width: innerWidth, height: innerWidth - iconSize, maxLines: numberOfLines },
    getMaxNameFontSize(innerWidth, fontSizeBottomText),
  );
  const getTitleStyle = (size: number) => [
    { color, fontSize: size, lineHeight: size * LINE_HEIGHT_RATIO },
    props.styleBottomTitle,
  ];

  const icon = renderLeft?.(iconSize) ?? (
    <TileIcon
      name={iconName}
      size={iconSize - (scaleIcon ? 6 : 0)}
      color={props.iconColor ?? color}
      lightColor={isActive ? props.iconColor : undefined}
    />
  );
  // Without a spinner, a pulsing icon shows that the device hasn't reported yet.
  const isWaiting = props.loading && !props.renderLoading;

  return (
    <PressArea
      feedback={materialButton ? 'ripple' : 'fade'}
      role={props.role}
      aria-checked={props['aria-checked']}
      accessibilityLabel={getAccessibilityLabel(bottomTitle, props)}
      onPress={onPress}
      delayLongPress={delayLongPress}
      onLongPress={() => {
        onLongPress?.();
        pressScale.release();
      }}
      {...pressScale.handlers}
      style={[
        styles.tile,
        { width, height: width, borderRadius },
        backgroundAnimation && { backgroundColor },
        pressScale.style,
        props.styleContainer,
      ]}
    >
      <View style={[styles.top, props.viewTopStyle]}>
        {isWaiting ? <PulsingView>{icon}</PulsingView> : icon}
        <ContainerDeviceState
          renderRight={props.renderRight}
          renderLoading={props.renderLoading}
          loading={props.loading}
          isOffline={props.isOffline}
          error={props.error}
          rightTitle={props.rightTitle}
          rightTitleBottom={props.rightTitleBottom}
          isActive={isActive}
          titleColorActive={props.titleColorActive}
          titleColorInactive={props.titleColorInactive}
          colorIndicator={props.colorIndicator}
          fontSize={stateSize}
        />
      </View>
      <View style={[styles.bottom, props.styleTextBottom]}>
        <FixedSizeText numberOfLines={lines} style={[getTitleStyle(fontSize), styles.name]}>
          {name}
        </FixedSizeText>
        {room && (
          <FixedSizeText numberOfLines={1} style={getTitleStyle(roomSize)}>
            {room}
          </FixedSizeText>
        )}
      </View>
    </PressArea>
  );
}, arePropsEqual);

/** Returns the label for screen readers, for example "Lamp, Living room, On". */
const getAccessibilityLabel = (name: string, tileProps: TileBaseProps): string =>
  [...name.split('\n'), describeState(tileProps)]
    .map((part) => part.trim())
    .filter(Boolean)
    .join(', ');

const styles = StyleSheet.create({
  // `userSelect` keeps a long press from selecting the texts.
  tile: { overflow: 'hidden', padding: PADDING, userSelect: 'none' },
  top: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  bottom: { justifyContent: 'flex-end' },
  name: { fontWeight: '600' },
});
