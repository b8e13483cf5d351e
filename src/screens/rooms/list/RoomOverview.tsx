/*
 * Chooses what appears under the navigation bar of the rooms tab: placeholder shapes while the
 * home loads, a plain list for a single floor, and tabs otherwise. A home without floors still
 * gets the tab view, with one tab that holds the empty message. The button in the bar changes the
 * card size in the store, where the cards read it themselves, so no size passes through the lists.
 */
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { SkeletonTiles } from '@/cards/tile/SkeletonTiles';
import { changeSettingSortRoom } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isHomeLoading } from '@/store/selectors/homeSelectors';
import { getListFloorHasDeviceWithOder } from '@/store/selectors/roomDetailSelectors';
import { deviceInfoStrings } from '@/strings';
import { ButtonIcon, CustomNavBar, TabView } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { roomWidth } from '../roomSizes';
import { roomTexts } from '../roomTexts';
import { NoRooms } from './NoRooms';
import { RoomsInFloorList } from './RoomsInFloorList';

/** List of the home's rooms, with a tab for each floor. */
export function RoomOverview() {
  const floors = useAppSelector(getListFloorHasDeviceWithOder);
  const isLoading = useAppSelector(isHomeLoading);
  return (
    <>
      <CustomNavBar back={false} title={deviceInfoStrings.room} renderRight={() => <CardSizeButton />} />
      {isLoading ? (
        <View style={styles.shapes}>
          <SkeletonTiles count={6} columns={1} width={roomWidth - 32} height={100} gap={12} />
        </View>
      ) : floors.length === 1 ? (
        <RoomsInFloorList floor={floors[0]} />
      ) : (
        <TabView>
          {floors.length === 0 && <NoRooms tabLabel={deviceInfoStrings.floor} />}
          {floors.map((floor) => (
            <RoomsInFloorList key={floor.floorid} tabLabel={floor.name} floor={floor} />
          ))}
        </TabView>
      )}
    </>
  );
}

/**
 * Subscribes to the setting on its own, so a new card size renders this button again without
 * involving the tabs or lists through their parent.
 */
function CardSizeButton() {
  const roomSortBy = useAppSelector(({ config }) => config.roomSortBy);
  const dispatch = useAppDispatch();
  // The animation has to be configured before the dispatch, because it applies to the next layout
  // change, which here is the new height of the cards.
  const change = () => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    dispatch(changeSettingSortRoom());
  };
  return (
    <ButtonIcon
      iconName={roomSortBy === 'large' ? 'unfold-less' : 'unfold-more'}
      accessibilityLabel={roomTexts.cardSize}
      onPress={change}
    />
  );
}

const styles = StyleSheet.create({ shapes: { padding: 16 } });
