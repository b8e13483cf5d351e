import { useRef } from 'react';
import { useAppSelector } from '@/store/hooks';
import type { TessoVoice } from '@/store/slices/tesso';
import { tessoStrings } from '@/strings';
import { ActionSheet } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';

/** Returns a sheet with the available voices, and the function that opens it. */
export function useVoiceChoice(
  isChosen: (voice: TessoVoice) => boolean,
  onChoose: (voice: TessoVoice) => void,
) {
  const voices = useAppSelector(({ tesso }) => tesso.listVoices);
  const sheet = useRef<SheetHandle>(null);
  return {
    voices,
    open: () => sheet.current?.show(),
    sheet: (
      <ActionSheet
        ref={sheet}
        defaultWidth
        title={tessoStrings.voice}
        options={voices.map((voice) => ({ title: voice.name, onPress: () => onChoose(voice) }))}
        renderCheckSelect
        checkSelect={Math.max(voices.findIndex(isChosen), 0)}
        bottomTitle={tessoStrings.cancel}
      />
    ),
  };
}
