import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { CameraCard } from '@/cards/cameras/CameraCard';
import { useAppSelector } from '@/store/hooks';
import { getCameraInFloorSelector, getFloorsHasCamera } from '@/store/selectors/cameraSelectors';
import type { FloorRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { Body, CustomNavBar, TabPage, TabView, tabBarPadding } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { paneWidth } from '@/ui/screenSize';

/** The home's cameras by floor, each with its live picture. */
export function CameraFloorTabs() {
  const floors = useAppSelector(getFloorsHasCamera);
  const [activeTab, setActiveTab] = useState(0);
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar title={cameraStrings.camera} />
      <TabView onChangeTab={({ i }) => setActiveTab(i)}>
        {floors.length > 0 ? (
          floors.map((floor, index) => (
            <CameraFloorTab
              key={floor.floorid}
              tabLabel={floor.name}
              floor={floor}
              isShown={index === activeTab}
            />
          ))
        ) : (
          <TabPage tabLabel={cameraStrings.floor}>
            <EmptyListMessage text={emptyStrings.cameras} />
          </TabPage>
        )}
      </TabView>
    </Body>
  );
}

interface CameraFloorTabProps {
  tabLabel: string;
  floor: FloorRecord;
  /** Whether the tab is in front. Hidden tabs play no streams. */
  isShown: boolean;
}

function CameraFloorTab({ floor, isShown }: CameraFloorTabProps) {
  const cameras = useAppSelector((state) => getCameraInFloorSelector(state, { floor }));
  return (
    <FlatList
      data={cameras}
      extraData={isShown}
      keyExtractor={({ camid }) => String(camid)}
      renderItem={({ item }) => <CameraCard camera={item} width={paneWidth - 32} isLive={isShown} />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { gap: 16, padding: 16, paddingBottom: tabBarPadding } });
