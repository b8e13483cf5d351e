import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DeviceCommand, States } from '@/store/types';
import { ChoiceRow } from '@/ui/rows';
import type { StateEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';

/** Editor for a device with a fixed list of states, shown as radio buttons. */
export function StatusOptions({ states, arrayStatus = [], onChange }: StateEditorProps) {
  const [chosen, setChosen] = useState(states);
  return (
    <EditorColumn>
      <View role="radiogroup" style={styles.rows}>
        {arrayStatus.map(({ title, execution }) => (
          <ChoiceRow
            key={JSON.stringify(execution)}
            leftTitle={title}
            isActive={isChosen(chosen, execution)}
            onPress={() => {
              const picked: States = { [execution.command]: execution.params };
              onChange?.(picked);
              setChosen(picked);
            }}
          />
        ))}
      </View>
    </EditorColumn>
  );
}

function isChosen(states: States | undefined, { command, params }: DeviceCommand): boolean {
  const [field] = Object.keys(params);
  const value = states?.[command]?.[field];
  return value !== undefined && value !== null && toComparable(value) === toComparable(params[field]);
}

/** Makes values comparable, because hubs may send the same flag as `1`, `"1"` or `true`. */
const toComparable = (value: unknown) => (Number.isNaN(Number(value)) ? value : Number(value));

const styles = StyleSheet.create({ rows: { gap: 5, borderRadius: 10, overflow: 'hidden' } });
