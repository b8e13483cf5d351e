/*
 * Form for one Z-Wave parameter, used both for adding and for editing. The fields change a local
 * copy, and the result goes back to the opener through `onDone` once it has passed the checks.
 * Nothing is sent to the device from here. The size the user picks is a lower limit, since a value
 * that needs more bytes raises it.
 */
import { useState } from 'react';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { deviceStrings } from '@/strings';
import { ChoiceRow, EditorScreen, FormRow, RowGroup, RowInput } from '@/ui';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { findParameterError, PARAMETER_SIZES, type ParameterEntry, withSufficientSize } from './parameters';

interface ZwaveParameterDetailProps {
  /** Undefined for a new parameter. */
  param?: ParameterEntry;
  /** The device's other parameters, which must have different ids. */
  params: readonly ParameterEntry[];
  /**
   * Called after the screen has been closed, with a size that may be larger than the chosen one.
   */
  onDone?: (param: ParameterEntry) => void;
}

/**
 * Defined outside the component so that it stays the same object in each render, which the
 * comparison for `isUnsaved` relies on.
 */
const newParameter: ParameterEntry = { id: '', size: '1', value: '', default: '0' };

export function ZwaveParameterDetail({ param = newParameter, params, onDone }: ZwaveParameterDetailProps) {
  const [entry, setEntry] = useState(param);
  // Makes a new object each time, so the form counts as unsaved after any edit, even one that
  // restores the old text.
  const change = (fields: Partial<ParameterEntry>) => setEntry((before) => ({ ...before, ...fields }));
  const { choose, sheet } = useChoiceSheet();
  const isDefault = entry.default === '1';

  // The fields are checked before the search for duplicates, and the first problem found is the
  // one shown. The screen then stays open with the input intact.
  const done = () => {
    const error = findParameterError(entry);
    if (error) showMessage(error);
    else if (params.some(({ id }) => id === entry.id)) showMessage(deviceStrings.errorAddSameParameter);
    else {
      navigation.back();
      // A value of 300 with size 1 is returned with size 2, because one byte ends at 255.
      onDone?.(withSufficientSize(entry));
    }
  };

  return (
    <EditorScreen
      title={deviceStrings.config}
      tabLabel={deviceStrings.addParameter}
      isUnsaved={entry !== param}
      onDone={done}
      overlay={sheet}
    >
      <RowGroup>
        <RowInput
          leftTitle={deviceStrings.parameterNumber}
          leftRightRatio={false}
          placeholder="ID"
          keyboardType="number-pad"
          maxLength={3}
          value={entry.id}
          onChangeText={(id) => change({ id })}
        />
        <FormRow
          leftTitle={deviceStrings.parameterSize}
          rightTitle={`${entry.size} Byte`}
          onPress={() =>
            choose(
              PARAMETER_SIZES.map((size) => ({ title: `${size} Byte`, onPress: () => change({ size }) })),
            )
          }
        />
        <RowInput
          leftTitle={deviceStrings.parameterValue}
          placeholder={deviceStrings.parameterValue}
          keyboardType="numeric"
          maxLength={12}
          value={entry.value}
          onChangeText={(value) => change({ value })}
        />
      </RowGroup>
      <RowGroup>
        <ChoiceRow
          isMultiple
          leftTitle={deviceStrings.defaultValue}
          rightIconName={isDefault ? 'check' : undefined}
          isActive={isDefault}
          onPress={() => change({ default: isDefault ? '0' : '1' })}
        />
      </RowGroup>
    </EditorScreen>
  );
}
