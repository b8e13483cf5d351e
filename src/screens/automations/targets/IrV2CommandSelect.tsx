import { StyleSheet } from 'react-native';
import type { StepEditorProps } from '@/cards';
import { getDeviceName, IRV2_ALL_TYPE } from '@/devices';
import { overlays } from '@/handles/overlays';
import { deviceStrings } from '@/strings';
import { FormRow, RowGroup, RowLabel } from '@/ui';
import { screenSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { getIrV2Title } from './getIrV2Title';
import { IrV2CommandPopup } from './IrV2CommandPopup';

/** Picker for a key of a remote from the IR code library. */
export function IrV2CommandSelect({ device, isSchedule, onChange }: StepEditorProps) {
  const choose = () =>
    overlays.LearnIr?.alert({
      title: getDeviceName(device),
      renderContent: () => (
        <IrV2CommandPopup
          device={device}
          execution={device.execution}
          onDoneSelect={(chosen) => {
            if (chosen) onChange(chosen);
            overlays.LearnIr?.close();
          }}
        />
      ),
      width: Math.min(screenSize.width - 32, 420),
      notScale: true,
    });
  return (
    <>
      {!isSchedule && <RowLabel leftTitle={deviceStrings.selectCommand} />}
      <RowGroup>
        <FormRow
          leftTitle={getIrV2Title(device, device.execution).trim() || deviceStrings.selectCommand}
          leftTitleStyle={device.irtype === IRV2_ALL_TYPE.IR_AC && styles.longTitle}
          onPress={choose}
        />
      </RowGroup>
    </>
  );
}

/** A small font, because the whole setting of an air conditioner has to fit. */
const styles = StyleSheet.create({ longTitle: { fontSize: common().FONT_SIZE_SMALL } });
