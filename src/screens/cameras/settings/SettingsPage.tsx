import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { cameraStrings } from '@/strings';
import { ButtonOverlay, EditorScreen } from '@/ui';
import { LockableScrollView } from '@/ui/drag/LockableScrollView';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

interface SettingsPageProps {
  tabLabel: string;
  onSave?: () => void;
  isScrollEnabled?: boolean;
  overlay?: ReactNode;
  children?: ReactNode;
}

/** Page for one of the camera's settings, with a save button at its end. */
export const SettingsPage = ({ onSave, children, ...page }: SettingsPageProps) => (
  <EditorScreen title={cameraStrings.settingCamera} {...page}>
    {children}
    {onSave && <SaveButton onPress={onSave} />}
  </EditorScreen>
);

export const SaveButton = ({ onPress }: { onPress: () => void }) => (
  <ButtonOverlay title={cameraStrings.save} onPress={onPress} />
);

/** Tab of the camera's settings. Without children it shows that the camera has no such settings. */
export const SettingsTab = ({ children }: { tabLabel: string; children?: ReactNode }) => (
  <LockableScrollView contentContainerStyle={styles.page}>
    {children || <EmptyListMessage text={emptyStrings.cameraSettings} />}
  </LockableScrollView>
);

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
