import { StyleSheet, View } from 'react-native';
import { isTablet } from '@/store/appUtils';
import { Body } from '@/ui';
import { PaneStack } from '@/ui/panes/PaneStack';
import { SceneList } from './SceneList';

/** The scenes of the home; on tablets with the chosen one beside them. */
export const SceneTab = () => (
  <Body>
    {isTablet ? (
      <View style={styles.split}>
        <View style={styles.half}>
          <SceneList />
        </View>
        <View style={styles.half}>
          <PaneStack name="scenesStack" />
        </View>
      </View>
    ) : (
      <SceneList />
    )}
  </Body>
);

const styles = StyleSheet.create({ split: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
