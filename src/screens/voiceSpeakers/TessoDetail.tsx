/*
 * Shows the details of a voice speaker and sends changes to its name, room or voice. Name and room
 * work alike: the request goes out first, and the store is updated here after it succeeds. A voice
 * change goes through `useSpeakerRequest` instead, with an event to go with it, and this screen
 * doesn't write the new voice to the store. The rows read the stored speaker, so they show a
 * change once the store has it.
 */
import { useState } from 'react';
import { useSpeakerRequest } from '@/cards/voiceSpeaker/useSpeakerRequest';
import { connection } from '@/connection';
import { hasSucceeded, NO_RESPONSE_STATUS, runWithLoading, showBanner } from '@/handles/feedback';
import { afterPress } from '@/platform/input/afterPress';
import { blurWithKeyboard } from '@/platform/input/blurWithKeyboard';
import { tessoChangeRoomSuccess, tessoRenameSuccess } from '@/store/actions/tessoActions';
import { APP_EVENT } from '@/store/appEvents';
import { useAppDispatch, useAppSelector, useCanEdit } from '@/store/hooks';
import { getListSceneOrder } from '@/store/selectors/ruleSelectors';
import { getTessoDetail } from '@/store/selectors/tessoSelectors';
import type { TessoVoice } from '@/store/slices/tesso';
import type { Id, TessoRecord } from '@/store/types';
import { tessoStrings } from '@/strings';
import { EditorScreen, FormRow, Row, RowGroup, RowLabel } from '@/ui';
import { SpeakerNameRow } from './SpeakerNameRow';
import { useRoomChoice } from './useRoomChoice';
import { useVoiceChoice } from './useVoiceChoice';

/** Details of a voice speaker. Members with the right to edit can change its name, room and voice. */
export function TessoDetail({ tesso }: { tesso: TessoRecord }) {
  const dispatch = useAppDispatch();
  const canEdit = useCanEdit();
  // Falls back to the passed record when the store no longer has this speaker.
  const speaker = useAppSelector((state) => getTessoDetail(state, { tesso })) ?? tesso;
  const scenes = useAppSelector(getListSceneOrder);
  const { id: tesso_id, region_voice_key } = speaker;
  /** Undefined until the user types. Until then, the field shows the stored name, even if another user changes it. */
  const [typed, setTyped] = useState<string>();
  const sendRequest = useSpeakerRequest();

  // Runs when the name field loses focus, through `afterPress`.
  const rename = async () => {
    const name = typed;
    // Stops if the user hasn't typed since the last reset, or if the text is just spaces, so
    // merely leaving the field sends nothing.
    if (!name?.trim()) return;
    const { isDone, statusCode } = await runWithLoading(() => connection.tessoEdit({ tesso_id, name }), {
      done: tessoStrings.tessoChangeNameSuccess,
      failed: tessoStrings.tessoChangeNameFailed,
      isDone: hasSucceeded,
    });
    // The store gets the new name before `typed` is cleared, because the field then falls back to
    // the stored name and would otherwise show the old one.
    if (isDone) dispatch(tessoRenameSuccess({ tesso_id, name }));
    // After a refusal the field returns to the stored name. Without a response the typed text
    // stays, so leaving the field again repeats the attempt.
    if (statusCode !== NO_RESPONSE_STATUS) setTyped(undefined);
  };
  // Has no success text. The room row shows the new room once the store is updated, and after a
  // failure it keeps the old one.
  const changeRoom = async (room_id: Id) => {
    const { isDone } = await runWithLoading(() => connection.tessoEdit({ tesso_id, room_id }), {
      failed: tessoStrings.tessoChangeRoomFailed,
      isDone: hasSucceeded,
    });
    if (isDone) dispatch(tessoChangeRoomSuccess({ tesso_id, room_id }));
  };
  const changeVoice = async ({ sample }: TessoVoice) => {
    // `sample` is the key that identifies a voice, the same value that `region_voice_key` holds
    // for the current one.
    const { result } = await sendRequest(() => connection.tessoChangeVoice({ tesso_id, voice_key: sample }), {
      event: APP_EVENT.onTessoChangeVoice,
      tesso_id,
    });
    // Other results show no banner here.
    if (result === 'refused' || result === 'unreachable')
      showBanner(tessoStrings.tessoChangeVoiceFailed, { type: 'error' });
  };

  const room = useRoomChoice(speaker.room_id, changeRoom);
  // Shared by the choice sheet and the voice row, so both agree on the current voice. If none
  // matches, the row shows the first voice, or a space while there are no voices.
  const isCurrentVoice = ({ sample }: TessoVoice) => sample === region_voice_key;
  const voice = useVoiceChoice(isCurrentVoice, changeVoice);
  // A speaker without buttons gets no heading. For each button, the scene is found by comparing
  // ids as texts, so 12 matches "12". If no scene matches, the button's row shows no scene name.
  const buttons = speaker.list_virtual_scene_button ?? [];
  return (
    <EditorScreen
      title={tessoStrings.deviceInfo}
      tabLabel={tessoStrings.detailInfo}
      overlay={
        <>
          {room.sheet}
          {voice.sheet}
        </>
      }
    >
      <RowGroup>
        <SpeakerNameRow
          editable={canEdit}
          value={typed ?? speaker.name ?? ''}
          onChangeText={setTyped}
          onFocus={blurWithKeyboard}
          onBlur={() => afterPress(rename)}
        />
        <Row leftTitle={tessoStrings.macAddress} rightTitle={speaker.mac} />
        <Row leftTitle={tessoStrings.ipAddress} rightTitle={speaker.localip || ' '} />
        <FormRow
          leftTitle={tessoStrings.roomName}
          rightTitle={room.name}
          disable={!canEdit}
          disableOpacity={0.6}
          onPress={room.open}
        />
        <FormRow
          leftTitle={tessoStrings.voice}
          rightTitle={(voice.voices.find(isCurrentVoice) ?? voice.voices[0])?.name ?? ' '}
          disable={!canEdit}
          disableOpacity={0.6}
          onPress={voice.open}
        />
        <Row
          leftTitle={tessoStrings.status}
          rightTitle={Number(speaker.is_connect) === 1 ? tessoStrings.online : tessoStrings.offline}
        />
        <Row leftTitle={tessoStrings.version} rightTitle={speaker.version_number || ' '} />
      </RowGroup>
      {buttons.length > 0 && <RowLabel leftTitle={tessoStrings.buttonActiveScene} />}
      <RowGroup>
        {buttons.map(({ btn_id, name: buttonName, rule_id }) => (
          <Row
            key={btn_id}
            leftTitle={buttonName}
            rightTitle={scenes.find(({ ruleid }) => String(ruleid) === String(rule_id))?.name}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
