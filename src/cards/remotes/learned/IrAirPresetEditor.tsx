import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { airConditionerText, getDeviceName, IR_FAN_MODE, IR_MODE, IR_SWING_MODE } from '@/devices';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord, IrPreset } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, EditorScreen, FormRow, Row, RowGroup } from '@/ui';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';

interface IrAirPresetEditorProps {
  device: DeviceRecord;
  onDone?: (arrIr: IrPreset) => void;
  /** Called instead of closing the screen. */
  onBack?: () => void;
}

const COLDEST = 16;
const WARMEST = 32;

const lists = [
  { field: 'mode', title: () => deviceStrings.modeAirIR, choices: Object.keys(IR_MODE) },
  { field: 'fan', title: () => deviceStrings.fanAirIr, choices: Object.keys(IR_FAN_MODE) },
  { field: 'swing', title: () => deviceStrings.swingAirIr, choices: Object.keys(IR_SWING_MODE) },
] as const;

/** Asks which setting a learned command gives an air conditioner, since the IR code doesn't reveal it. */
export function IrAirPresetEditor({ device, onDone, onBack = navigation.back }: IrAirPresetEditorProps) {
  const [arrIr, setArrIr] = useState<IrPreset>({ temp: 24, mode: 'auto', fan: 'auto', swing: 'auto' });
  const change = (part: Partial<IrPreset>) => setArrIr((before) => ({ ...before, ...part }));
  const [open, setOpen] = useState<(typeof lists)[number]['field']>();
  return (
    <EditorScreen
      title={getDeviceName(device)}
      tabLabel={deviceStrings.addDetailIr}
      onBack={onBack}
      onDone={() => {
        if (!onDone) return;
        onBack();
        onDone(arrIr);
      }}
    >
      <View style={styles.slider}>
        <ValueSlider
          label={deviceStrings.temp}
          min={COLDEST}
          max={WARMEST}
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
            rightIconName={open === field ? 'keyboard_arrow_down' : 'chevron-right'}
            onPress={() => setOpen(open === field ? undefined : field)}
          />,
          ...(open === field ? choices : []).map((choice) => (
            <ChoiceRow
              key={`${field}-${choice}`}
              leftTitle={airConditionerText(choice)}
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
