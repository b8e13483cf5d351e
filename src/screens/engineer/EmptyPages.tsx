/*
 * Shows three placeholder pages of engineer mode that differ only in their title. They share one
 * component, whose note quotes the label of the menu button that leads back to user mode.
 */
import { StyleSheet, Text } from 'react-native';
import { groupStrings } from '@/strings';
import { createStringTable } from '@/strings/stringTable';
import { uiStrings } from '@/ui/uiStrings';
import { colours } from './kit/colours';
import { EngineerPage, HeaderButton } from './kit/EngineerPage';

const texts = createStringTable({
  rules: ['Rules', 'Rule'],
  scenes: ['Scenes', 'Cảnh'],
  schedules: ['Schedules', 'Lịch'],
  leftToUsers: [
    'These are set up in user mode. In the menu, press',
    'Hãy cài đặt ở mode người dùng. Trong menu, nhấn',
  ],
});

/**
 * The add button keeps its place in the header but is disabled, as nothing can be created here.
 * The quoted label is the string that `EngineerMenu` puts on its button, so the two can't drift
 * apart.
 */
const EmptyPage = ({ title }: { title: string }) => (
  <EngineerPage
    title={title}
    right={<HeaderButton iconName="add" accessibilityLabel={uiStrings.add} disable />}
  >
    <Text role="status" style={styles.note}>
      {`${texts.leftToUsers} "${groupStrings.changeUseMode}"`}
    </Text>
  </EngineerPage>
);

const styles = StyleSheet.create({
  note: { padding: 24, textAlign: 'center', color: colours.note, fontSize: 16, lineHeight: 24 },
});

/** Users set up rules, scenes and schedules themselves, so these pages only refer to user mode. */
export const EngineerRules = () => <EmptyPage title={texts.rules} />;
export const EngineerScenes = () => <EmptyPage title={texts.scenes} />;
export const EngineerSchedules = () => <EmptyPage title={texts.schedules} />;
