import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MeasuredArea } from '@/cards/remotes/KeyBlock';
import { IrV2Pad } from '@/cards/remotes/library/IrV2Pad';
import { type AirSetting, getDeviceName, IRV2_ALL_TYPE, type IrV2Command } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution, RemoteRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { getIrV2Title } from './getIrV2Title';

interface IrV2CommandPopupProps {
  device: OutputAction;
  execution?: Execution | '';
  /** Called with the last pressed key when the user presses the popup's close button. */
  onDoneSelect: (execution?: Execution | '') => void;
}

const typesWithPages: unknown[] = [IRV2_ALL_TYPE.IR_TV, IRV2_ALL_TYPE.IR_STB];

/** The keys of a remote, for choosing what a scene, rule or schedule will send. Pressing a key sends nothing. */
export function IrV2CommandPopup({
  device,
  execution: storedExecution,
  onDoneSelect,
}: IrV2CommandPopupProps) {
  const [execution, setExecution] = useState(storedExecution);
  const margin = typesWithPages.includes(device.irtype) ? 80 : 160;
  return (
    <View style={{ height: windowSize.height - margin }}>
      <View style={styles.header}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {getDeviceName(device)}
        </Text>
        <ButtonIcon
          iconName="clear"
          size={24}
          accessibilityLabel={uiStrings.close}
          onPress={() => onDoneSelect(execution)}
        />
      </View>
      <Text
        role="status"
        numberOfLines={1}
        style={[styles.status, device.irtype === IRV2_ALL_TYPE.IR_AC && styles.longStatus]}
      >
        {`${commonStrings.status}: ${getIrV2Title(device, execution)}`}
      </Text>
      <MeasuredArea>
        {(size) => (
          <IrV2Pad
            device={device as RemoteRecord}
            size={size}
            initialSetting={(storedExecution as { arrIr?: AirSetting } | undefined)?.arrIr}
            onSelectButtonIr={({ irCommand, irid, arrIr }) =>
              setExecution(
                (last) =>
                  ({
                    ...(last as IrV2Command),
                    command: 'IrActiveV2',
                    params: { irActiveV2: irCommand },
                    arrIr: arrIr ?? { buttonid: irid },
                  }) as IrV2Command,
              )
            }
          />
        )}
      </MeasuredArea>
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  title: { flexShrink: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  status: { padding: 16, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  /** A small font, because the whole setting of an air conditioner has to fit. */
  longStatus: { fontSize: palette.FONT_SIZE_SMALL },
});
