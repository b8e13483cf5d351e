import { VoiceSpeakerControls } from '@/cards/voiceSpeaker/VoiceSpeakerControls';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getTessoDetail } from '@/store/selectors/tessoSelectors';
import type { TessoRecord } from '@/store/types';
import { tessoStrings } from '@/strings';
import { EditorScreen, FormRow } from '@/ui';

/** One voice speaker: how loud it is, when it is silent, and the way to all about it. */
export function TessoControl({ tesso }: { tesso: TessoRecord }) {
  // It may have been deleted in the meantime.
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
