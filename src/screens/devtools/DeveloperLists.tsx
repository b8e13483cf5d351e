/*
 * Lists the contents of the current home by kind and offers a delete button to users who may edit.
 * Each kind is described by one entry in `sections`, which brings its records into the common
 * `Entry` shape and names the connection's function that deletes them. A press only sends the
 * request: nothing is removed locally, and a row goes when the store no longer holds its entry.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { runInBackground } from '@/handles/feedback';
import { useBlockPressesOnClose } from '@/platform/input/useBlockPressesOnClose';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import type { ApiResult, Id, RuleRecord } from '@/store/types';
import { EditorScreen } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

/**
 * Common shape for all kinds, whose ids have different names in the store, such as `groupid` or
 * `camid`.
 */
type Entry = { id: Id; name?: string };

/** Developer screen with the floors, rooms, rules and so on of the current home. Users who may edit can delete them. */
export function DeveloperLists() {
  const canEdit = useCanEdit();
  const { groups, floors, rooms, rules, cameras } = useAppSelector(({ homeConfig }) => homeConfig);
  // Scenes, schedules and rules share one array and differ by `type`: 1 is listed as scenes, 3 as
  // schedules, 0 and 2 as rules. A rule of another type would appear in no section.
  const getRulesOfType = (...types: RuleRecord['type'][]): Entry[] =>
    rules.filter(({ type }) => types.includes(type)).map(({ ruleid: id, name }) => ({ id, name }));
  // Read at each render, so a replaced function, such as the test's spy, is picked up. They are
  // later called as `remove([id])` without `connection` in front, so they must not rely on `this`.
  const { deleteGroups, deleteFloors, deleteRooms, deleteRules, deleteCamera } = connection;
  // To add a kind, add an entry here. `title` is also the React key and has to be unique, and
  // `remove` takes a list of ids even though a row passes just its own.
  const sections: {
    title: string;
    empty: string;
    entries: Entry[];
    remove: (ids: Id[]) => Promise<ApiResult>;
  }[] = [
    {
      title: 'List group',
      empty: 'No group',
      entries: groups.map(({ groupid: id, name }) => ({ id, name })),
      remove: deleteGroups,
    },
    {
      title: 'List floors',
      empty: 'No floors',
      entries: floors.map(({ floorid: id, name }) => ({ id, name })),
      remove: deleteFloors,
    },
    {
      title: 'List rooms',
      empty: 'No rooms',
      entries: rooms.map(({ roomid: id, name }) => ({ id, name })),
      remove: deleteRooms,
    },
    { title: 'List scenes', empty: 'No scenes', entries: getRulesOfType(1), remove: deleteRules },
    { title: 'List schedules', empty: 'No schedules', entries: getRulesOfType(3), remove: deleteRules },
    { title: 'List rules', empty: 'No rules', entries: getRulesOfType(0, 2), remove: deleteRules },
    {
      title: 'List cameras',
      empty: 'No cameras',
      entries: cameras.map(({ camid: id, name }) => ({ id, name })),
      remove: deleteCamera,
    },
  ];
  // Rows are keyed by id, so deleting an entry closes that very row, which the block in
  // `DevListRow` depends on. With index keys the last row would close instead. An entry with a
  // missing or empty name shows its id, and a section without entries shows its `empty` text as a
  // row.
  return (
    <EditorScreen title="Developer Mode" tabLabel="Detail" isList>
      <ScrollView contentContainerStyle={styles.page}>
        {sections.map(({ title, empty, entries, remove }) => (
          <DevListSection key={title} headerTitle={title}>
            {entries.map(({ id, name }) => (
              <DevListRow
                key={id}
                title={name || String(id)}
                onDelete={canEdit ? () => runInBackground(() => remove([id])) : undefined}
              />
            ))}
            {entries.length === 0 && <DevListRow title={empty} />}
          </DevListSection>
        ))}
      </ScrollView>
    </EditorScreen>
  );
}

/**
 * Frame around the rows of one kind. The heading role lets screen readers jump from section to
 * section.
 */
const DevListSection = ({ headerTitle, children }: { headerTitle: string; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <Text role="heading" style={[styles.text, styles.title]}>
        {headerTitle}
      </Text>
    </View>
    {children}
  </View>
);

/**
 * Without `onDelete` the row is plain text. That is the case for users who may not edit and for
 * the line that says a section is empty.
 */
function DevListRow({ title, onDelete }: { title: string; onDelete?: () => void }) {
  // Otherwise a double tap would also delete the next entry, which moves up.
  useBlockPressesOnClose();
  // The button's label contains the entry's title, since "Delete" alone would sound the same on
  // each row.
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.text, styles.name]}>
        {title}
      </Text>
      {onDelete && (
        <PressArea accessibilityLabel={`Delete: ${title}`} onPress={onDelete} style={styles.button}>
          <Text style={[styles.text, styles.delete]}>Delete</Text>
        </PressArea>
      )}
    </View>
  );
}

/**
 * Has to come before `styles`, which reads the separator colour while the module loads.
 */
const palette = common();

/**
 * `overflow: 'hidden'` on the section clips the header and the rows to its rounded corners.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 40 },
  section: { borderRadius: 10, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  header: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingLeft: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.COLOR_SEPARATOR,
  },
  text: { fontSize: 17, color: 'white' },
  title: { fontWeight: '500' },
  name: { flex: 1 },
  button: { justifyContent: 'center', height: 44, paddingHorizontal: 16 },
  delete: { color: '#FF6B6B' },
});
