import { useState } from 'react';
import type { States } from '@/store/types';
import { RowInput } from '@/ui/rows';
import type { StateEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';

/** The measurement at which a sensor triggers a rule. */
export function StatusSensorLevel({
  states = {},
  levelTitle,
  inputTitle,
  maxLengthInput = 4,
  onChange,
}: StateEditorProps) {
  const [chosen, setChosen] = useState(states);
  const [trait = '', fields = {}] = Object.entries(chosen)[0] ?? [];
  const [field = ''] = Object.keys(fields);

  const change = (text: string) => {
    const value = text.trim() === '' ? 0 : Number.parseInt(text, 10);
    // A sign that still waits for its digits.
    if (Number.isNaN(value)) return;
    const typed: States = { [trait]: { [field]: value || 0 } };
    onChange?.(typed);
    setChosen(typed);
  };

  return (
    <EditorColumn>
      <RowInput
        borderRadius
        leftTitle={levelTitle}
        placeholder={inputTitle}
        keyboardType="numeric"
        returnKeyType="done"
        maxLength={maxLengthInput}
        value={String(Math.floor(Number(fields[field])) || 0)}
        onChangeText={change}
      />
    </EditorColumn>
  );
}
