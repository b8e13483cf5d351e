import { useState } from 'react';
import { cameraStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';

interface ValuePickerProps {
  tabLabel: string;
  options: readonly { value: string; title: string }[];
  initial: string;
  onDone: (value: string) => void;
}

/** List of values to choose from. A tap selects a value and needs no confirmation. */
function ValuePicker({ tabLabel, options, initial, onDone }: ValuePickerProps) {
  const [chosen, setChosen] = useState(initial);
  return (
    <EditorScreen title={cameraStrings.camera} tabLabel={tabLabel}>
      <RowGroup>
        {options.map(({ value, title }) => (
          <ChoiceRow
            key={value}
            leftTitle={title}
            isActive={value === chosen}
            onPress={() => {
              setChosen(value);
              onDone(value);
            }}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}

interface CameraTypePickerProps {
  camType?: string;
  onDone: (type: string) => void;
}

/** Selects the camera's type, which determines the format of its stream URL. */
export const CameraTypePicker = ({ camType = '1', onDone }: CameraTypePickerProps) => (
  <ValuePicker
    tabLabel={cameraStrings.cameraType}
    options={[
      { value: '1', title: cameraStrings.dahuaType },
      { value: '2', title: cameraStrings.hikvisonType },
      { value: '0', title: cameraStrings.otherType },
    ]}
    initial={camType}
    onDone={onDone}
  />
);

interface CameraFlowPickerProps {
  flow?: string;
  onDone: (flow: string) => void;
}

/** Selects the camera's main stream or its smaller extra stream. */
export const CameraFlowPicker = ({ flow = '0', onDone }: CameraFlowPickerProps) => (
  <ValuePicker
    tabLabel={cameraStrings.flow}
    options={[
      { value: '0', title: cameraStrings.mainFlow },
      { value: '1', title: cameraStrings.extraFlow },
    ]}
    initial={flow}
    onDone={onDone}
  />
);
