import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from './bodies';
import { EmptyNote } from './lists/EmptyNote';
import { PlaceContext } from './panes/place';

/** Placeholder in a tablet's pane while no item is selected. Shows the pane's hint, if it has one. */
export function IntroduceFunction() {
  const hint = useContext(PlaceContext)?.hint;
  return (
    <Body rightImage paddingLeft={false}>
      {!!hint && (
        <View style={styles.middle}>
          <EmptyNote text={hint} />
        </View>
      )}
    </Body>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
