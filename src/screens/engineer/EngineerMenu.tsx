/*
 * Builds the start page of engineer mode from a table of titles and navigation calls. Each entry
 * becomes a row that opens another screen, while the button below the rows dispatches the action
 * that changes the mode. The home's name is the only value read from the store.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { navigation } from '@/handles/navigation';
import { changeEngineerMode } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { groupStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';
import { colours } from './kit/colours';
import { EngineerPage } from './kit/EngineerPage';
import { ListRow } from './kit/ListRow';

/** First screen of engineer mode: links to everything that installers set up, and the switch back to user mode. */
export function EngineerMenu() {
  const dispatch = useAppDispatch();
  // May be missing, hence the `?.` in the title below, which is then undefined.
  const home = useAppSelector(({ homeStatus }) => homeStatus.home_name);
  // The titles are also the React keys of the rows, so no two entries may share one.
  const rows = [
    { title: groupStrings.configRoomFloor, open: () => navigation.open('roomFloor') },
    { title: groupStrings.configDevices, open: () => navigation.open('configDevices') },
    { title: groupStrings.configRules, open: () => navigation.open('configRule') },
    { title: groupStrings.configScenes, open: () => navigation.open('configScene') },
    { title: groupStrings.configSchedule, open: () => navigation.open('configSchedule') },
    {
      title: groupStrings.selectHome,
      // The only entry with parameters. They are flags for the list of homes, which is opened from
      // inside engineer mode here.
      open: () => navigation.open('listHome', { backToMain: true, engineerMode: true }),
    },
  ];
  return (
    <EngineerPage back={false} title={home?.toUpperCase()}>
      <ScrollView>
        {rows.map(({ title, open }) => (
          <ListRow key={title} title={title} hasArrow onPress={open} />
        ))}
        <PressArea onPress={() => dispatch(changeEngineerMode())} style={styles.button}>
          <Text style={styles.buttonText}>{groupStrings.changeUseMode}</Text>
        </PressArea>
      </ScrollView>
    </EngineerPage>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    margin: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colours.accent,
  },
  buttonText: { color: 'white', fontSize: 16, fontWeight: '600' },
});
