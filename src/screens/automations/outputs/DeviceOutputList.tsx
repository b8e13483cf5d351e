import { TileGrid } from '@/cards/tile/TileGrid';
import { getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { createOutputAction, type OutputAction } from '@/store/automations/outputActions';
import { useCanEdit } from '@/store/hooks';
import { deviceStrings, ruleStrings } from '@/strings';
import { ButtonIcon, EditorScreen } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { DeviceRuleItem } from './DeviceRuleItem';

interface DeviceOutputListProps {
  /** All actions of one device. */
  deviceOutput: OutputAction[];
  /** The action that the device's tile shows. New actions start as a copy of it, but without a delay. */
  devDetail: OutputAction;
  /** Called with all actions when the user goes back after changing some. */
  onDoneEditDevices?: (outputs: OutputAction[], devDetail: OutputAction) => void;
}

const sortByDelay = (outputs: OutputAction[]) =>
  [...outputs].sort((a, b) => (Number(a.delay) || 0) - (Number(b.delay) || 0));

/** The actions of a single device in a scene or rule, ordered by delay. */
export function DeviceOutputList({ deviceOutput, devDetail, onDoneEditDevices }: DeviceOutputListProps) {
  const canEdit = useCanEdit();
  const { draft: outputs, setDraft: setOutputs, hasChanged } = useDraft(deviceOutput, sortByDelay);

  const add = () =>
    navigation.open('settingStateDeviceOut', {
      device: createOutputAction({ ...devDetail, delay: 0 }),
      onDoneAddDevice(output: OutputAction) {
        navigation.back();
        setOutputs((others) => sortByDelay([...others, output]));
      },
    });
  const edit = (index: number) =>
    navigation.open('settingStateDeviceOut', {
      device: outputs[index],
      index,
      onDoneEditDevice(output: OutputAction) {
        navigation.back();
        setOutputs((all) => sortByDelay(all.map((other, place) => (place === index ? output : other))));
      },
    });
  const leave = () => {
    navigation.back();
    if (hasChanged) onDoneEditDevices?.(outputs, devDetail);
  };

  return (
    <EditorScreen
      title={getDeviceName(devDetail)}
      tabLabel={ruleStrings.deviceOutputRule}
      onBack={leave}
      isUnsaved={canEdit && hasChanged}
      renderRight={
        canEdit
          ? () => <ButtonIcon iconName="add" accessibilityLabel={deviceStrings.addAction} onPress={add} />
          : undefined
      }
    >
      <TileGrid>
        {outputs.map((output, index) => (
          <DeviceRuleItem
            // biome-ignore lint/suspicious/noArrayIndexKey: two actions may be the same
            key={index}
            showType="ruleOut"
            item={output}
            onPress={canEdit ? () => edit(index) : undefined}
            onDeleteDevice={() => setOutputs((all) => all.filter((_, place) => place !== index))}
          />
        ))}
      </TileGrid>
    </EditorScreen>
  );
}
