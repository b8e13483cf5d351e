import {
  Modal,
  type ModalProps,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useAnnouncement } from '@/platform/views/useAnnouncement';

interface ToastProps extends Omit<ModalProps, 'style'> {
  title: string;
  visible: boolean;
  /** Called on a tap anywhere. The toast stays until `visible` is false. */
  onDismiss: () => void;
  onRequestClose: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A message in a red bar at the bottom. The app's screens call `showBanner` from `handles/feedback` instead. */
export function Toast({ title, visible, onDismiss, onRequestClose, style, ...modalProps }: ToastProps) {
  useAnnouncement(title, visible);
  return (
    <Modal transparent animationType="fade" {...modalProps} visible={visible} onRequestClose={onRequestClose}>
      <Pressable onPress={onDismiss} style={styles.screen}>
        <View role="alert" style={[styles.bar, style]}>
          <Text style={styles.title}>{title}</Text>
        </View>
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    margin: 16,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: 'red',
  },
  title: { flex: 1, color: 'white', fontSize: 13, fontWeight: '600', textAlign: 'center' },
});
