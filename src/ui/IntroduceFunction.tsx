import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from './bodies';
import { EmptyListMessage } from './lists/EmptyListMessage';
import { PanePositionContext } from './panes/panePosition';

/** Placeholder in a tablet's pane while no item is selected. Shows the pane's hint, if it has one. */
export function IntroduceFunction() {
  const hint = useContext(PanePositionContext)?.hint;
  return (
    <Body rightImage paddingLeft={false}>
      {!!hint && (
        <View style={styles.middle}>
          <EmptyListMessage text={hint} />
        </View>
      )}
    </Body>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
