/*
 * Runs the checks in `sections` one after another on the home's data and shows their messages
 * under headings. `start` reads the store once, so all checks see the same state, and gathers the
 * results in `found`. They become the visible report only if all checks ran and the user then asks
 * to see it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { confirm, loading, showMessage } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { ButtonOverlay, EditorScreen } from '@/ui';
import { common } from '@/ui/theme';
import { type SectionName, sections } from './checkHomeData';

/**
 * Messages for each section. An empty array means that its check found nothing.
 */
type Report = Record<SectionName, string[]>;

/** Headings of the report, in the order in which they are shown. */
const titles: [SectionName, string][] = [
  ['floors', 'Tầng'],
  ['rooms', 'Phòng'],
  ['groups', 'Nhóm'],
  ['rules', 'Rule'],
  ['scenes', 'Cảnh'],
  ['schedules', 'Lịch'],
  ['remotes', 'Remote'],
  ['cameras', 'Camera'],
  ['users', 'User'],
  ['devices', 'Thiết bị'],
];

/** Developer screen that reports missing or contradictory data of the current home. It changes nothing. */
export function HomeDataChecker() {
  // The store itself and not a selector, because the data is needed only when a check starts.
  // Changes in the store don't draw this screen again.
  const store = useAppStore();
  const [report, setReport] = useState<Report>();

  const start = async () => {
    // Removes the previous report first, so that a failed or dismissed run doesn't leave old
    // results on the screen.
    setReport(undefined);
    const { homeConfig, homeStatus } = store.getState();
    // The checks expect configuration and device status in one object, with the status under
    // `status`.
    const data = { ...homeConfig, status: homeStatus.devices };
    // The cast is needed because the object starts empty. It is complete only after the loop, and
    // rendering reads `length` for each heading, so each name in `titles` needs a section.
    const found = {} as Report;
    try {
      for (const { name, status, check } of sections) {
        loading.show(status);
        await Promise.resolve();
        found[name] = check(data);
      }
    } catch (error) {
      // One check that throws ends the whole run, and the results so far are dropped. `finally`
      // still hides the loading indicator.
      showMessage(String(error), { title: 'Xảy ra lỗi!!', okText: 'OK' });
      return;
    } finally {
      loading.hide();
    }
    // Reached only without an error, and after the loading indicator has been hidden.
    confirm({
      title: undefined,
      message: 'Đã kiểm tra xong!!',
      cancelText: 'Bỏ qua',
      confirmText: 'Xem báo cáo',
      // If the user cancels, `found` is dropped and the screen keeps showing just the button.
      onConfirm: () => setReport(found),
    });
  };

  return (
    <EditorScreen title={settingStrings.checkDataApp} tabLabel={settingStrings.detail} isList>
      <ScrollView contentContainerStyle={styles.page}>
        {report &&
          titles.map(([name, title]) => (
            <View key={name}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
              <Text style={styles.text}>
                {report[name].length ? report[name].join('\n') : 'Không phát hiện lỗi'}
              </Text>
            </View>
          ))}
        <ButtonOverlay title={report ? 'Kiểm tra lại' : settingStrings.startCheck} onPress={start} />
      </ScrollView>
    </EditorScreen>
  );
}

const palette = common();

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 40 },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: 17 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: 14 },
});
