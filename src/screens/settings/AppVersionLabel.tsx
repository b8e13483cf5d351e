/*
 * Turns the update state in the store's codepush slice into one line of text. The label is built
 * first and returned as it is in any state but installed, where it is wrapped in a press area that
 * restarts the app.
 */
import { StyleSheet, Text } from 'react-native';
import { device } from '@/platform/device';
import { brandConfig } from '@/platform/environment/brand';
import { UPDATE_STATUS } from '@/platform/updateStatus';
import { updates } from '@/platform/updates';
import { useAppSelector } from '@/store/hooks';
import { commonStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

/** Shows the app's version, or the progress of an update. Once that is installed, a tap restarts the app. */
export function AppVersionLabel() {
  const { status, progress } = useAppSelector(({ codepush }) => codepush);
  const label = <Text style={styles.label}>{getLabelText(status, progress)}</Text>;
  if (status !== UPDATE_STATUS.installed) return label;
  // A failed restart is swallowed, so the label simply stays on screen.
  return <PressArea onPress={() => void updates.restart().catch(() => {})}>{label}</PressArea>;
}

/**
 * A status other than the three tested falls through to the version text. While downloading with
 * progress 40, the result is the Updating string followed by ": 40%".
 */
function getLabelText(status: number, progress: number): string {
  if (status === UPDATE_STATUS.downloading) return `${commonStrings.Updating}: ${progress}%`;
  if (status === UPDATE_STATUS.installing) return `${commonStrings.Installing}...`;
  if (status === UPDATE_STATUS.installed) return commonStrings.Need_to_restart;
  return `V${device.appVersion} - ${brandConfig.CURRENT_VERSION}`;
}

const palette = common();

const styles = StyleSheet.create({
  label: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_SMALL, textAlign: 'center' },
});
