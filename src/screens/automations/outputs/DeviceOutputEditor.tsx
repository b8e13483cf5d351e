import { useRef, useState } from 'react';
import { getDeviceName } from '@/devices';
import { delayText } from '@/store/automations/dateTimeUtils';
import { hasOwnSteps, type OutputAction, withStates } from '@/store/automations/outputActions';
import { ruleStrings } from '@/strings';
import { EditorScreen, FormRow, RowBlock } from '@/ui';
import { DeviceStateEditor, type DeviceStateEditorHandle } from '../targets/DeviceStateEditor';
import { useDelayPicker } from '../times/useDelayPicker';

interface DeviceOutputEditorProps {
  device: OutputAction;
  /** The action's place in its list, unless it is new. */
  index?: number;
  /** Whichever is given gets the action, and closes this screen. */
  onDoneAddDevice?: (output: OutputAction, index?: number) => void;
  onDoneEditDevice?: (output: OutputAction, index?: number) => void;
}

/** One action: when the device is told, and what. */
export function DeviceOutputEditor({
  device,
  index,
  onDoneAddDevice,
  onDoneEditDevice,
}: DeviceOutputEditorProps) {
  const [output, setOutput] = useState(device);
  const [isPanning, setIsPanning] = useState(false);
  const editor = useRef<DeviceStateEditorHandle>(null);
  const { picker, pickDelay } = useDelayPicker();
  const delay = Number(output.delay) || 0;

  const done = () => {
    const execution = hasOwnSteps(output) ? editor.current?.getExecution() : output.execution;
    const edited = { ...output, delay, execution };
    onDoneAddDevice?.(edited, index);
    onDoneEditDevice?.(edited, index);
  };

  return (
    <EditorScreen
      title={getDeviceName(output)}
      tabLabel={ruleStrings.infomation}
      onDone={done}
      isScrollEnabled={!isPanning}
      over={picker}
    >
      <RowBlock>
        <FormRow
          leftTitle={ruleStrings.delay}
          rightTitle={delayText(delay)}
          onPress={() => pickDelay(delay, (seconds) => setOutput((last) => ({ ...last, delay: seconds })))}
        />
      </RowBlock>
      <DeviceStateEditor
        ref={editor}
        device={device}
        onChangeVal={(states) => setOutput((last) => withStates(last, states))}
        onPan={setIsPanning}
      />
    </EditorScreen>
  );
}
