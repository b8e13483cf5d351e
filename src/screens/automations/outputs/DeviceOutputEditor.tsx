import { useState } from 'react';
import { getDeviceName } from '@/devices';
import { formatDelay } from '@/store/automations/dateTimeUtils';
import { type OutputAction, withExecution, withTargetStates } from '@/store/automations/outputActions';
import { useCanEdit } from '@/store/hooks';
import { ruleStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup } from '@/ui';
import { useSwipeBackLock } from '@/ui/bars/useSwipeBackLock';
import { useDraft } from '@/ui/editing/useDraft';
import { DeviceStateEditor } from '../targets/DeviceStateEditor';
import { useDelayPicker } from '../times/useDelayPicker';

interface DeviceOutputEditorProps {
  device: OutputAction;
  /** The action's index in its list. Undefined for a new action. */
  index?: number;
  /** Called with the edited action. Has to close the screen. Pass either this callback or `onDoneEditDevice`. */
  onDoneAddDevice?: (output: OutputAction, index?: number) => void;
  onDoneEditDevice?: (output: OutputAction, index?: number) => void;
}

/** Edits a single action: what the device does, and after which delay. */
export function DeviceOutputEditor({
  device,
  index,
  onDoneAddDevice,
  onDoneEditDevice,
}: DeviceOutputEditorProps) {
  const canEdit = useCanEdit();
  const { draft: output, setDraft: setOutput, hasChanged } = useDraft(device, (action) => action);
  const [isPanning, setIsPanning] = useState(false);
  const { picker, pickDelay } = useDelayPicker();
  const delay = Number(output.delay) || 0;
  // A drag of a slider that begins at the screen's edge would close the screen.
  useSwipeBackLock(true);

  const done = () => {
    onDoneAddDevice?.(output, index);
    onDoneEditDevice?.(output, index);
  };

  return (
    <EditorScreen
      title={getDeviceName(output)}
      tabLabel={ruleStrings.infomation}
      onDone={done}
      isUnsaved={canEdit && hasChanged}
      isScrollEnabled={!isPanning}
      overlay={picker}
    >
      <RowGroup>
        <FormRow
          leftTitle={ruleStrings.delay}
          rightTitle={formatDelay(delay)}
          onPress={() => pickDelay(delay, (seconds) => setOutput((last) => ({ ...last, delay: seconds })))}
        />
      </RowGroup>
      <DeviceStateEditor
        device={output}
        onChangeVal={(states) => setOutput((last) => withTargetStates(last, states))}
        onChangeExecution={(execution) => setOutput((last) => withExecution(last, execution))}
        onPan={setIsPanning}
      />
    </EditorScreen>
  );
}
