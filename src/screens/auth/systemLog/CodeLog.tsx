/*
 * Keeps the typed text and the printed results in two separate states, so that clearing one leaves
 * the other as it is. A press on "Run" adds a result without reading the text, and the list above
 * the field is redrawn from the results.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { LogToolButton, logStyles, PLACEHOLDER_COLOR } from './logParts';

/** Placeholder for a console. It doesn't run the typed code, but always prints 40. Not shown on any screen. */
export function CodeLog() {
  const [code, setCode] = useState('');
  // Oldest result first. Results are added at the end or removed all together, so an index keeps
  // pointing to the same result and can serve as its list key.
  const [output, setOutput] = useState<number[]>([]);
  return (
    <View style={logStyles.panel}>
      <FlatList
        data={output}
        keyExtractor={(_result, index) => String(index)}
        renderItem={({ item }) => <Text style={logStyles.line}>{item}</Text>}
        style={logStyles.lines}
      />
      <TextInput
        multiline
        placeholder="Input code"
        placeholderTextColor={PLACEHOLDER_COLOR}
        autoCapitalize="none"
        autoCorrect={false}
        value={code}
        onChangeText={setCode}
        style={styles.code}
      />
      <View style={logStyles.bar}>
        <LogToolButton
          iconName="directions-run"
          accessibilityLabel="Run"
          onPress={() => setOutput([...output, 4 * 10])}
        />
        <LogToolButton iconName="delete" accessibilityLabel="Clear output" onPress={() => setOutput([])} />
        <LogToolButton iconName="delete" accessibilityLabel="Clear input" onPress={() => setCode('')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  code: { height: 100, padding: 8, color: 'white', textAlignVertical: 'top', backgroundColor: '#222' },
});
