import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from './bodies';
import { EmptyNote } from './lists/EmptyNote';
import { PlaceContext } from './panes/place';

/** What a tablet's pane shows before anything is chosen. */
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
