/*
 * Shows the music screen alone on phones, and on tablets in the left of two equal halves, with the
 * speaker stack in the right one. The position context wraps only the left half, so the speaker
 * stack doesn't receive the left position.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { leftPanePosition, PanePositionContext } from '@/ui/panes/panePosition';
import { MusicHome } from './MusicHome';

/** The music tab. Tablets show the speakers beside the music. */
export const MusicTab = () => (
  <Body>
    {isTablet ? (
      <View style={styles.row}>
        <View style={styles.half}>
          <PanePositionContext value={leftPanePosition}>
            <MusicHome />
          </PanePositionContext>
        </View>
        <View style={styles.half}>
          <PaneStack name="speakerStack" />
        </View>
      </View>
    ) : (
      <MusicHome />
    )}
  </Body>
);

const styles = StyleSheet.create({ row: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
