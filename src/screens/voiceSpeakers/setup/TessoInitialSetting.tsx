import { useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { tessoGetList } from '@/store/actions/tessoActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { TessoVoice } from '@/store/slices/tesso';
import type { Id } from '@/store/types';
import { tessoStrings } from '@/strings';
import { ButtonOverlay, EditorScreen, FormRow, RowGroup } from '@/ui';
import { common } from '@/ui/theme';
import { SpeakerNameRow } from '../SpeakerNameRow';
import { useRoomChoice } from '../useRoomChoice';
import { useVoiceChoice } from '../useVoiceChoice';

/** Screen for the name, voice and room of a speaker that has just joined the home. */
export function TessoInitialSetting() {
  const dispatch = useAppDispatch();
  const tesso_id = useAppSelector(({ tesso }) => tesso.info.tesso_id);
  const firstVoice = useAppSelector(({ tesso }) => tesso.listVoices[0]);
  const [name, setName] = useState('');
  const [voice, setVoice] = useState<TessoVoice | undefined>(firstVoice);
  const [room_id, setRoom] = useState<Id>();
  const voices = useVoiceChoice((one) => one.name === voice?.name, setVoice);
  const rooms = useRoomChoice(room_id, setRoom);

  const save = async () => {
    const error =
      (!name.trim() && tessoStrings.errorNameTessoIsNull) ||
      (rooms.hasRooms && room_id === undefined && tessoStrings.roomIsRequired);
    if (error) {
      showMessage(error);
      return;
    }
    const requests = [connection.tessoEdit({ tesso_id, name, ...(room_id !== undefined && { room_id }) })];
    if (voice?.sample) requests.push(connection.tessoChangeVoice({ tesso_id, voice_key: voice.sample }));
    // Opens the list even after a failure, because it shows the speaker's current settings.
    const { isDone } = await runWithLoading(
      async () => {
        const results = await Promise.all(requests);
        return results.find(({ success }) => !success) ?? results[0];
      },
      { isDone: hasSucceeded, failed: '' },
    );
    if (!isDone) showMessage(tessoStrings.initialSettingFailed);
    dispatch(tessoGetList());
    navigation.jump('listTesso');
  };

  return (
    <EditorScreen
      title={tessoStrings.settingTesso}
      tabLabel={tessoStrings.setting}
      overlay={
        <>
          {rooms.sheet}
          {voices.sheet}
        </>
      }
    >
      <RowGroup>
        <SpeakerNameRow value={name} onChangeText={setName} />
        <FormRow
          leftTitle={tessoStrings.voice}
          rightTitle={voice?.name ?? tessoStrings.selectVoiceType}
          onPress={voices.open}
        />
        <FormRow leftTitle={tessoStrings.roomName} rightTitle={rooms.name} onPress={rooms.open} />
      </RowGroup>
      <ButtonOverlay title={tessoStrings.done} color={common().COLOR_TEXT_SUCCESS} onPress={save} />
    </EditorScreen>
  );
}
