import { StyleSheet, View } from 'react-native';
import { Body } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';

/** Placeholder that no screen links to, because the music tab lists the music on a speaker's USB stick. */
export const MusicUSB = () => (
  <Body>
    <View style={styles.middle}>
      <EmptyListMessage text="MusicUSB Component" />
    </View>
  </Body>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
