import { useCardAnimation } from '@react-navigation/stack';
import { useRef } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import type { Rect } from '@/handles/overlays';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import type { RoomDetail } from '@/store/selectors/roomDetailSelectors';
import { ButtonIcon } from '@/ui';
import { ribbonWidth } from '@/ui/bars/barHeight';
import { isTablet, isX } from '@/ui/layout';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { textScale } from '@/ui/theme/textScale';
import { uiStrings } from '@/ui/uiStrings';
import { onOffWidth, RoomOnOffButtons } from '../RoomOnOffButtons';
import { RoomPicture } from '../RoomPicture';
import { headerHeight, roomWidth } from '../roomSizes';
import { roomTexts } from '../roomTexts';
import { SensorReading } from '../SensorReading';
import { useRoomClimate } from '../useRoomDetail';
import { RoomMenu } from './RoomMenu';

interface RoomHeaderProps {
  room: RoomDetail;
  /** Scroll offset of the content below. Negative while the content is pulled down. */
  scroll: Animated.Value;
  from?: Rect;
  /** Called when the menu button gets the focus. The parent then scrolls up, which shows the button. */
  onMenuFocus: () => void;
}

const COLLAPSED_HEIGHT = 115;
/** Additional height on iPhones that show the status bar. */
const STATUS_BAR_HEIGHT = 44;
/** Distance that the name moves in the collapsed header, to make room for the back button. */
const BACK_WIDTH = 32;
const COLLAPSED_SCALE = 0.7;

const useHasStatusBar = () => useAppSelector(({ config }) => config.showStatusBar) && isX;

/** Height of the band to which the header collapses. */
export const useBandHeight = () => COLLAPSED_HEIGHT + (useHasStatusBar() ? STATUS_BAR_HEIGHT : 0);

/** Header above the content. It collapses to a band as the content scrolls up. */
export function RoomHeader({ room, scroll, from, onMenuFocus }: RoomHeaderProps) {
  const { temp, humidity } = useRoomClimate(room);
  const hasStatusBar = useHasStatusBar();
  const bandHeight = useBandHeight();
  const menu = useRef<SheetHandle>(null);
  const canEdit = useCanEdit();
  const pictureTransition = usePictureTransition(isTablet ? undefined : from);

  const interpolateCollapse = (end: number, start = 0) =>
    scroll.interpolate({
      inputRange: [0, headerHeight - 100],
      outputRange: [start, end],
      extrapolate: 'clamp',
    });
  const zoom = scroll.interpolate({ inputRange: [-300, 0], outputRange: [1.5, 1], extrapolate: 'clamp' });
  const moveUp = interpolateCollapse(bandHeight - headerHeight);
  const buttonOffset = interpolateCollapse(headerHeight - 124 - (hasStatusBar ? 34 : 0));

  return (
    <Animated.View style={[styles.header, { transform: [{ translateY: moveUp }, { scale: zoom }] }]}>
      <Animated.View style={[styles.picture, pictureTransition]}>
        <RoomPicture room={room} width={roomWidth} height={headerHeight} borderRadius={false} />
      </Animated.View>
      <View style={[styles.buttons, hasStatusBar && styles.belowStatusBar]}>
        <Animated.View style={{ transform: [{ translateY: buttonOffset }] }}>
          <ButtonIcon iconName="arrow-back" accessibilityLabel={uiStrings.back} onPress={navigation.back} />
        </Animated.View>
        {canEdit && (
          <Animated.View onFocus={onMenuFocus} style={{ opacity: interpolateCollapse(0, 1) }}>
            <ButtonIcon
              iconName="menu1"
              accessibilityLabel={roomTexts.more}
              onPress={() => menu.current?.show()}
            />
          </Animated.View>
        )}
      </View>
      <View style={styles.captions}>
        <Animated.View
          style={[
            styles.nameBlock,
            {
              transform: [
                { translateX: interpolateCollapse(BACK_WIDTH) },
                { scale: interpolateCollapse(COLLAPSED_NAME_SCALE, 1) },
              ],
            },
          ]}
        >
          <Text role="heading" numberOfLines={2} style={styles.name}>
            {room.name}
          </Text>
          <View style={styles.line} />
        </Animated.View>
        <Animated.View
          style={[
            styles.onOff,
            {
              transform: [
                { translateX: interpolateCollapse(-ribbonWidth) },
                { scale: interpolateCollapse(COLLAPSED_SCALE, 1) },
              ],
            },
          ]}
        >
          <RoomOnOffButtons room={room} />
        </Animated.View>
      </View>
      <View style={styles.climate}>
        <SensorReading iconName="ic-zw-hear-alarm" value={temp} unit="˚C" />
        <SensorReading iconName="ic-zw-humidity" value={humidity} unit="%" />
        <SensorReading iconName="ic-zw-luminace" value={room.luminance} unit="lux" />
      </View>
      <RoomMenu ref={menu} room={room} />
    </Animated.View>
  );
}

/** Moves the picture between the pressed card and the header while the screen opens and closes. */
function usePictureTransition(from?: Rect) {
  const { progress } = useCardAnimation().current;
  if (!from) return undefined;
  const start = (value: number, end = 0) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [value, end] });
  return {
    transform: [
      { translateX: start(from.x + from.width / 2 - roomWidth / 2) },
      { translateY: start(from.y + from.height / 2 - headerHeight / 2) },
      { scale: start(from.width / roomWidth, 1) },
    ],
  };
}

const palette = common();
/** Shrinks the room's name in the collapsed header, where two lines of large text don't fit. */
const COLLAPSED_NAME_SCALE = Math.min(1, 1 / textScale);
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: roomWidth,
    height: headerHeight,
    // Keeps the header above the content. It is rendered first, so that keyboards and screen readers reach it first.
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  // Ignores touches, so that dragging the picture scrolls the room's content.
  picture: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // Fills the header, because the back button moves down as the header collapses. Android ignores touches on a view that
  // an animation has moved out of its parent.
  buttons: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    padding: 8,
    paddingTop: 20,
    paddingRight: 8 + ribbonWidth,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  belowStatusBar: { marginTop: 32 },
  captions: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 50,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  nameBlock: {
    flex: 1,
    alignItems: 'flex-start',
    paddingRight: BACK_WIDTH + ribbonWidth - (1 - COLLAPSED_SCALE) * onOffWidth,
    transformOrigin: 'left',
    pointerEvents: 'none',
  },
  name: { color: 'white', fontSize: palette.FONT_SIZE_HEADER, fontWeight: '600' },
  onOff: { transformOrigin: 'right' },
  line: { width: 40, height: 3, marginTop: 4, borderRadius: 1.5, backgroundColor: 'white' },
  climate: {
    position: 'absolute',
    left: 16,
    bottom: 16,
    flexDirection: 'row',
    gap: 16,
    pointerEvents: 'none',
  },
});
