import { ScrollView, StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { changeEngineerMode } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { groupStrings } from '@/strings';
import { Body, Button, CustomNavBar } from '@/ui';
import { Row } from '@/ui/rows/Row';
import { windowSize } from '@/ui/screenSize';

/** Where installers begin: what they set up in the open home, and the way back to the users' screens. */
export function EngineerMenu() {
  const dispatch = useAppDispatch();
  const home = useAppSelector(({ homeStatus }) => homeStatus.home_name);
  const rows = [
    { title: groupStrings.configRoomFloor, open: () => navigation.open('roomFloor') },
    { title: groupStrings.configDevices, open: () => navigation.open('configDevices') },
    { title: groupStrings.configRules, open: () => navigation.open('configRule') },
    { title: groupStrings.configScenes, open: () => navigation.open('configScene') },
    { title: groupStrings.configSchedule, open: () => navigation.open('configSchedule') },
    {
      title: groupStrings.selectHome,
      open: () => navigation.open('listHome', { backToMain: true, engineerMode: true }),
    },
  ];
  return (
    <Body paddingLeft={false}>
      <CustomNavBar back={false} title={home?.toUpperCase()} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.rows}>
          {rows.map(({ title, open }) => (
            <Row key={title} width="100%" leftTitle={title} rightIconName="chevron-right" onPress={open} />
          ))}
        </View>
        <Button
          width={windowSize.width - 32}
          title={groupStrings.changeUseMode}
          onPress={() => dispatch(changeEngineerMode())}
        />
      </ScrollView>
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  rows: { borderRadius: 10, overflow: 'hidden' },
});
