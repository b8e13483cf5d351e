import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';

interface AlphabetStripProps {
  letters: readonly string[];
  onPress: (letter: string) => void;
  /** Position along the right edge of the list. */
  style?: ViewStyle;
}

/** Strip of initial letters beside a long list. Pressing a letter jumps to the names that start with it. */
export const AlphabetStrip = ({ letters, onPress, style }: AlphabetStripProps) => (
  <View style={[styles.strip, style]}>
    {letters.map((letter) => (
      <PressArea key={letter} feedback="fade" onPress={() => onPress(letter)} style={styles.letter}>
        <Text style={styles.text}>{letter.toUpperCase()}</Text>
      </PressArea>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 32 },
  letter: { flex: 1, maxHeight: 48, alignItems: 'center', justifyContent: 'center' },
  text: { color: common().COLOR_TEXT_NORMAL, fontSize: 11 },
});
