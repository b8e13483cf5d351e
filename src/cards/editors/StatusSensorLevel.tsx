import { useState } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import { device } from '@/platform/device';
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
  const [pointed, setPointed] = useState<string>();
  const [trait = '', fields = {}] = Object.entries(chosen)[0] ?? [];
  const [field = ''] = Object.keys(fields);

  const change = (text: string) => {
    // Levels are whole. The point stays, or the digits after it would count as more of the level.
    const [upToPoint, point] = text.match(/^[^.,]*([.,])?/) ?? [];
    setPointed(point && upToPoint);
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
        keyboardType={keyboardOf(trait)}
        // Otherwise a sign could only be put before the old value.
        selectTextOnFocus
        returnKeyType="done"
        maxLength={maxLengthInput}
        value={pointed ?? String(Math.floor(Number(fields[field])) || 0)}
        onChangeText={change}
        onBlur={() => setPointed(undefined)}
      />
    </EditorColumn>
  );
}

/** An iPhone's numeric keyboard has no sign, and outside it freezes. */
const keyboardOf = (trait: string) =>
  device.os === 'ios' && trait === DEVICE_TRAIT.Temperature ? 'numbers-and-punctuation' : 'numeric';
