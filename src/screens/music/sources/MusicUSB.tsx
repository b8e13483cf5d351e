import { StyleSheet, View } from 'react-native';
import { Body } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';

/** Nothing leads here yet: what is on a speaker's USB stick stands in the music tab. */
export const MusicUSB = () => (
  <Body>
    <View style={styles.middle}>
      <EmptyNote text="MusicUSB Component" />
    </View>
  </Body>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
