import { VoiceSpeakerControls } from '@/cards/voiceSpeaker/VoiceSpeakerControls';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getTessoDetail } from '@/store/selectors/tessoSelectors';
import type { TessoRecord } from '@/store/types';
import { tessoStrings } from '@/strings';
import { EditorScreen, FormRow } from '@/ui';

/** Screen of a voice speaker, with its volume, its silent hours and a link to its details. */
export function TessoControl({ tesso }: { tesso: TessoRecord }) {
  // The speaker may have been deleted since the screen was opened.
  const speaker = useAppSelector((state) => getTessoDetail(state, { tesso })) ?? tesso;
  return (
    <EditorScreen title={speaker.name || speaker.mac} tabLabel={tessoStrings.setting}>
      <VoiceSpeakerControls speaker={speaker} />
      <FormRow
        borderRadius
        leftTitle={tessoStrings.deviceInfo}
        onPress={() => navigation.open('tessoDetail', { tesso: speaker })}
      />
    </EditorScreen>
  );
}
