/*
 * Renders a room as a picture with its temperature, name and on/off buttons laid over it. A press
 * measures the card in the window and hands that rectangle to the room's screen along with the
 * room, as a starting point for the opening animation. A long press opens the editor for the room
 * and its floor. The caption covers the picture but lets touches through, so both gestures work
 * outside the buttons.
 */
import { memo, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getOwnValue } from '@/devices/keyTable';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { isTablet } from '@/ui/layout';
import { useOpenRouteParams } from '@/ui/panes/openPaneRoutes';
import { common } from '@/ui/theme';
import { RoomOnOffButtons } from '../RoomOnOffButtons';
import { RoomPicture } from '../RoomPicture';
import { roomWidth } from '../roomSizes';
import { SensorReading } from '../SensorReading';
import { useRoomClimate, useRoomDetail } from '../useRoomDetail';

/**
 * On phones, 32 is the list's padding of 16 on both sides. The width is used here just to derive
 * the heights.
 */
const width = isTablet ? roomWidth : roomWidth - 32;
/**
 * Heights by the value of the `roomSortBy` setting. At a width of 360, `small` gives 162 and the
 * large height is 202.5.
 */
const heights: Record<string, number> = { auto: 100, small: (9 * width) / 20 };
const LARGE_HEIGHT = (9 * width) / 16;

export const RoomCard = memo(function RoomCard({ floor, room }: { floor: FloorRecord; room: RoomRecord }) {
  const detail = useRoomDetail(room);
  const { temp } = useRoomClimate(detail);
  // A setting without an entry in the table, such as `large`, falls back to the large height.
  const height = useAppSelector(({ config }) => getOwnValue(heights, config.roomSortBy) ?? LARGE_HEIGHT);
  // Highlights the card while its room is open in the pane beside the list. Without such a route
  // the left side is undefined and the comparison fails.
  const isOpenInPane = useOpenRouteParams('stackRooms', 'roomDetail')?.room.roomid === room.roomid;
  const card = useRef<View>(null);

  const open = () => {
    // Measured at the time of the press, because scrolling changes the card's position. The result
    // arrives in a callback, so navigation has to wait inside it.
    card.current?.measureInWindow((x, y, measuredWidth, measuredHeight) =>
      navigation.open('roomDetail', { room, from: { x, y, width: measuredWidth, height: measuredHeight } }),
    );
  };

  return (
    <View ref={card}>
      <RoomPicture
        room={room}
        height={height}
        isCurrent={isOpenInPane}
        onPress={open}
        onLongPress={() => navigation.open('addOrEditRoom', { floor, room })}
      />
      <View style={styles.caption}>
        <SensorReading iconName="ic-zw-hear-alarm" value={temp} unit="˚C" />
        <View style={styles.bottom}>
          <View style={styles.nameBlock}>
            <Text numberOfLines={2} style={styles.name}>
              {room.name}
            </Text>
          </View>
          <RoomOnOffButtons room={room} />
        </View>
      </View>
    </View>
  );
});

const palette = common();
const styles = StyleSheet.create({
  caption: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    padding: 12,
    pointerEvents: 'box-none',
  },
  bottom: { marginTop: 'auto', flexDirection: 'row', alignItems: 'flex-end', pointerEvents: 'box-none' },
  // On Android a text ignores `pointerEvents`, so a view around it has to let touches through.
  nameBlock: { flex: 1, pointerEvents: 'none' },
  name: { color: 'white', fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
