/*
 * Lets the user pick temperature, mode, fan and swing, and hands the result over as one preset.
 * The choices collect in local state, and nothing leaves the editor until the user confirms. Each
 * of the three lists folds out below its own row, one at a time. On confirmation the editor first
 * closes and then calls onDone with the preset.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAirConditionerText, getDeviceName, IR_FAN_MODE, IR_MODE, IR_SWING_MODE } from '@/devices';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord, IrPreset } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, EditorScreen, FormRow, Row, RowGroup } from '@/ui';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';

interface IrAirPresetEditorProps {
  device: DeviceRecord;
  onDone?: (arrIr: IrPreset) => void;
  /** Called when the user goes back. By default the screen closes. */
  onBack?: () => void;
}

const MIN_TEMPERATURE = 16;
const MAX_TEMPERATURE = 32;

/**
 * The titles are functions, so the texts are read at each render and not once when the module
 * loads. The field names must match those of IrPreset, because they index the preset and name the
 * part to change.
 */
const lists = [
  { field: 'mode', title: () => deviceStrings.modeAirIR, choices: Object.keys(IR_MODE) },
  { field: 'fan', title: () => deviceStrings.fanAirIr, choices: Object.keys(IR_FAN_MODE) },
  { field: 'swing', title: () => deviceStrings.swingAirIr, choices: Object.keys(IR_SWING_MODE) },
] as const;

/** Asks which air conditioner setting a newly learned key sends, because the IR code doesn't reveal it. */
export function IrAirPresetEditor({ device, onDone, onBack }: IrAirPresetEditorProps) {
  const [arrIr, setArrIr] = useState<IrPreset>({ temp: 24, mode: 'auto', fan: 'auto', swing: 'auto' });
  // Merges into the latest state, so two changes before the next render are both kept.
  const change = (part: Partial<IrPreset>) => setArrIr((before) => ({ ...before, ...part }));
  // Undefined while all lists are closed. With 'fan' open, the rows run mode, fan, the fan
  // choices, swing. Choice keys include the field because a choice such as 'auto' can occur in
  // several lists.
  const [openField, setOpenField] = useState<(typeof lists)[number]['field']>();
  return (
    <EditorScreen
      title={getDeviceName(device)}
      tabLabel={deviceStrings.addDetailIr}
      // The key has been learned already. Without its setting, the user would have to teach it again.
      isUnsaved
      onBack={onBack}
      onDone={() => {
        if (!onDone) return;
        // Without an onBack, this leaves the screen through navigation. The preset is passed on
        // afterwards, from the value this render holds.
        (onBack ?? navigation.back)();
        onDone(arrIr);
      }}
    >
      <View style={styles.slider}>
        <ValueSlider
          label={deviceStrings.temp}
          min={MIN_TEMPERATURE}
          max={MAX_TEMPERATURE}
          value={arrIr.temp}
          valueText={`${arrIr.temp} ˚C`}
          onValueChange={(temp) => change({ temp })}
        />
      </View>
      <RowGroup>
        <Row leftTitle={deviceStrings.temp} rightTitle={`${arrIr.temp} ˚C`} />
        {lists.flatMap(({ field, title, choices }) => [
          <FormRow
            key={field}
            leftTitle={title()}
            rightIconName={openField === field ? 'keyboard_arrow_down' : 'chevron-right'}
            onPress={() => setOpenField(openField === field ? undefined : field)}
          />,
          ...(openField === field ? choices : []).map((choice) => (
            <ChoiceRow
              key={`${field}-${choice}`}
              leftTitle={getAirConditionerText(choice)}
              isActive={choice === arrIr[field]}
              rightIconName={choice === arrIr[field] ? 'check' : undefined}
              rightIconColor={common().COLOR_TEXT_ACTIVE_ROW}
              onPress={() => change({ [field]: choice })}
            />
          )),
        ])}
      </RowGroup>
    </EditorScreen>
  );
}

const styles = StyleSheet.create({ slider: { paddingHorizontal: 8 } });
