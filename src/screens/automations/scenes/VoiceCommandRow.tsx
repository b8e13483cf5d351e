/*
 * Shows the names of the voice commands linked to a scene and opens the picker to change them. An
 * unsaved choice from the parent takes precedence over the links in the store. The parent owns
 * that choice and gets the new one through `onChoose`.
 */
import { useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { tessoGetListButton } from '@/store/actions/tessoActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { TessoButton } from '@/store/slices/tesso';
import type { Id } from '@/store/types';
import { sceneStrings } from '@/strings';
import { FormRow } from '@/ui';

/**
 * Commands without a `rule_id` are dropped before the ids are compared as strings. The result
 * holds the same objects as `buttons`, which the picker relies on when it looks them up.
 */
export const getSceneButtons = (ruleid: Id, buttons: readonly TessoButton[]): TessoButton[] =>
  buttons.filter(({ rule_id }) => rule_id && String(rule_id) === String(ruleid));

interface VoiceCommandRowProps {
  ruleid: Id;
  /** Undefined until the user has chosen commands. */
  chosen?: TessoButton[];
  onChoose: (buttons: TessoButton[]) => void;
}

/** Shows the voice commands that run a scene, and opens the picker for them. */
export function VoiceCommandRow({ ruleid, chosen, onChoose }: VoiceCommandRowProps) {
  const buttons = useAppSelector(({ tesso }) => tesso.listButton.data);
  const home_id = useAppSelector(({ config }) => config.current_home_id);
  const dispatch = useAppDispatch();
  // Loads the commands when the row appears and again when the home changes. The picker reads the
  // same list and doesn't load it on opening.
  useEffect(() => {
    dispatch(tessoGetListButton({ home_id }));
  }, [dispatch, home_id]);
  return (
    <FormRow
      leftTitle={sceneStrings.tessoCommand}
      rightTitle={(chosen ?? getSceneButtons(ruleid, buttons)).map(({ name }) => name).join(',')}
      onPress={() =>
        navigation.open('sceneCommandTesso', {
          scene: { ruleid },
          tessoButton: chosen,
          onDoneSelectTessoButton: onChoose,
        })
      }
    />
  );
}
