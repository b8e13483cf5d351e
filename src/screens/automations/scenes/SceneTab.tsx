/*
 * Shows the scene list alone, or on tablets next to a pane stack that fills the other half.
 * `SceneList` looks up its open scene under the same name, `scenesStack`, so the two names have to
 * stay equal.
 */
import { StyleSheet, View } from 'react-native';

import { useCanEdit } from '@/store/hooks';
import { sceneStrings } from '@/strings';
import { Body } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { leftPanePosition, PanePositionContext } from '@/ui/panes/panePosition';
import { SceneList } from './SceneList';

/** The scenes of the home. On tablets, the chosen scene opens beside the list. */
export const SceneTab = () => <Body>{isTablet ? <SceneTabletSplit /> : <SceneList />}</Body>;

function SceneTabletSplit() {
  // Users who can't edit are told that a tap runs a scene, as they have no edit mode that would
  // fill the pane.
  const hint = useCanEdit() ? sceneStrings.sceneOpensHere : sceneStrings.pressToRun;
  return (
    <View style={styles.split}>
      <View style={styles.half}>
        <PanePositionContext value={leftPanePosition}>
          <SceneList />
        </PanePositionContext>
      </View>
      <View style={styles.half}>
        <PaneStack name="scenesStack" hint={hint} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ split: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
