import { FlatList, StyleSheet, Text, View } from 'react-native';
import { CameraTilePlayer } from '@/devices/cards/cameras/CameraTilePlayer';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getCameraInFloorSelector, getFloorsHasCamera } from '@/store/selectors/cameraSelectors';
import type { CameraRecord, FloorRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { Body, Card, CustomNavBar, paddingOverTabBar, TabPage, TabView } from '@/ui';
import { paneWidth } from '@/ui/screenSize';
import { common, imgs } from '@/ui/theme';

/** The home's cameras by floor, each with its live picture. */
export function CameraFloorTabs() {
  useAppSelector(({ config }) => config.language);
  const floors = useAppSelector(getFloorsHasCamera);
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar title={cameraStrings.camera} />
      <TabView>
        {floors.length > 0 ? (
          floors.map((floor) => <CameraFloorTab key={floor.floorid} tabLabel={floor.name} floor={floor} />)
        ) : (
          <TabPage tabLabel={cameraStrings.floor} />
        )}
      </TabView>
    </Body>
  );
}

function CameraFloorTab({ floor }: { tabLabel: string; floor: FloorRecord }) {
  const cameras = useAppSelector((state) => getCameraInFloorSelector(state, { floor }));
  return (
    <FlatList
      data={cameras}
      keyExtractor={({ camid }) => String(camid)}
      renderItem={({ item }) => <CameraCard camera={item} />}
      contentContainerStyle={styles.list}
    />
  );
}

const CameraCard = ({ camera }: { camera: CameraRecord }) => (
  <Card
    width={WIDTH}
    height={HEIGHT}
    imageSource={camera.avatar}
    cacheImage={!!camera.avatar}
    defaultImageSource={imgs().defaultImageRoom}
  >
    <CameraTilePlayer
      camera={camera}
      onPress={() => navigation.open('playCamera', { camera })}
      style={styles.tile}
    />
    <View style={styles.caption}>
      <Text numberOfLines={1} style={styles.name}>
        {camera.name}
      </Text>
    </View>
  </Card>
);

const WIDTH = paneWidth - 32;
const HEIGHT = (WIDTH * 9) / 16;

const styles = StyleSheet.create({
  list: { gap: 16, padding: 16, paddingBottom: paddingOverTabBar },
  // Until the camera's picture comes, the card's own shows.
  tile: { flex: 1, backgroundColor: 'transparent' },
  caption: { position: 'absolute', top: 8, left: 12, right: 12, pointerEvents: 'none' },
  name: { color: 'white', fontSize: common().FONT_SIZE_TITLE },
});
