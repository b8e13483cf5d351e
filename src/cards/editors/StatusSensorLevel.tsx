import { useState } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import { device } from '@/platform/device';
import type { States } from '@/store/types';
import { RowInput } from '@/ui/rows';
import type { StateEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';

/** Editor for the measured value at which a sensor triggers a rule. */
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
    // Levels are integers. The field keeps a typed decimal point, otherwise "21.5" would become 215.
    const [upToPoint, point] = text.match(/^[^.,]*([.,])?/) ?? [];
    setPointed(point && upToPoint);
    const value = text.trim() === '' ? 0 : Number.parseInt(text, 10);
    // So far only a minus sign has been typed.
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
        // Otherwise a minus sign could only be typed in front of the old value.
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

/** The iPhone's numeric keyboard has no minus sign, which temperatures below zero need. */
const keyboardOf = (trait: string) =>
  device.os === 'ios' && trait === DEVICE_TRAIT.Temperature ? 'numbers-and-punctuation' : 'numeric';
