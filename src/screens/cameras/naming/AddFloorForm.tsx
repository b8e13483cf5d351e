import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { cameraStrings } from '@/strings';
import { ButtonLabelBorder, EditorScreen, RowGroup, RowInput } from '@/ui';

interface AddFloorFormProps {
  floorName?: string;
  /** Called with the typed name, or with undefined if the user typed nothing. */
  onDone: (name?: string) => void;
}

/** Asks for the name of a floor. `onDone` has to save it. */
export function AddFloorForm({ floorName, onDone }: AddFloorFormProps) {
  const [typed, setTyped] = useState<string>();
  const next = () => {
    onDone(typed);
    navigation.back();
  };
  return (
    <EditorScreen
      title={cameraStrings.camera}
      tabLabel={cameraStrings.addFloor}
      renderRight={() => <ButtonLabelBorder title={cameraStrings.next} onPress={next} />}
    >
      <RowGroup>
        <RowInput
          leftTitle={cameraStrings.floorName}
          value={typed ?? floorName}
          maxLength={20}
          returnKeyType="done"
          onChangeText={setTyped}
        />
      </RowGroup>
    </EditorScreen>
  );
}
