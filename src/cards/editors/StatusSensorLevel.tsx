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
  const [unfinishedText, setUnfinishedText] = useState<string>();
  const [trait = '', fields = {}] = Object.entries(chosen)[0] ?? [];
  const [field = ''] = Object.keys(fields);

  const change = (entered: string) => {
    // An emptied field shows "0". If the cursor is after it, a minus sign gives "0-".
    const text = entered.replace(/^0-/, '-');
    // Levels are integers, so digits after a decimal point are dropped. The point itself stays in the field. Otherwise
    // typing "21.5" would give 215.
    const [upToPoint, point] = text.match(/^[^.,]*([.,])?/) ?? [];
    setUnfinishedText(text === '-' || point ? upToPoint : undefined);
    const value = text.trim() === '' ? 0 : Number.parseInt(text, 10);
    // Only a minus sign has been typed so far, so there is no value to report yet.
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
        keyboardType={getKeyboardType(trait)}
        // Typing replaces the old value. Otherwise a minus sign would have to be inserted in front of it.
        selectTextOnFocus
        returnKeyType="done"
        maxLength={maxLengthInput}
        value={unfinishedText ?? String(Math.floor(Number(fields[field])) || 0)}
        onChangeText={change}
        onBlur={() => setUnfinishedText(undefined)}
      />
    </EditorColumn>
  );
}

/** The iPhone's numeric keyboard has no minus sign, which temperatures below zero need. */
const getKeyboardType = (trait: string) =>
  device.os === 'ios' && trait === DEVICE_TRAIT.Temperature ? 'numbers-and-punctuation' : 'numeric';
