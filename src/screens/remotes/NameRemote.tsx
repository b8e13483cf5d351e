/*
 * Holds the text typed for a remote's name until the user confirms it. A refused name leaves the
 * screen open with a message, and an accepted one closes it before the caller hears of it.
 */
import { useState } from 'react';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { isName } from '@/store/services/validators';
import { deviceStrings } from '@/strings';
import { EditorScreen, RowGroup, RowInput } from '@/ui';

/** Asks for the name of a new remote, and calls `onDone` with it once it is valid. */
export function NameRemote({ onDone }: { onDone?: (name: string) => void }) {
  const [nameDevice, setNameDevice] = useState('');
  const finish = () => {
    const name = nameDevice.trim();
    if (!isName(name)) {
      // Input of nothing but spaces is empty once trimmed, and gets the message for a missing
      // name.
      showMessage(name ? deviceStrings.errorNameHasSymbol : deviceStrings.errorNameIsNull);
      return;
    }
    // Must come before `onDone`, since the caller may close further screens and counts them from
    // the one below.
    navigation.back();
    onDone?.(nameDevice);
  };
  return (
    <EditorScreen
      title={deviceStrings.addNameDevice}
      tabLabel={deviceStrings.infomation}
      isUnsaved={!!nameDevice}
      onDone={finish}
    >
      <RowGroup>
        <RowInput
          leftTitle={deviceStrings.name}
          value={nameDevice}
          placeholder={deviceStrings.inputNameDevice}
          maxLength={30}
          returnKeyType="done"
          onChangeText={setNameDevice}
        />
      </RowGroup>
    </EditorScreen>
  );
}
