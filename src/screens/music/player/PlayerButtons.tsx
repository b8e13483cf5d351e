/*
 * Renders the buttons that control playback and sends one command for each press. A press isn't
 * remembered here: the icon follows what useNowPlaying returns for the speaker.
 */
import { speaker as commands } from '@/connection/commands/speaker';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { send } from '../speakerCommands';
import { useNowPlaying } from '../useNowPlaying';

interface PlayerButtonsProps {
  speaker: SpeakerDeviceRecord;
  /** Whether to show the large buttons of the open player, which include one for the previous track. */
  isLarge?: boolean;
}

/**
 * Returns a fragment, so the parent decides on the row and the spacing, as both players do.
 */
export function PlayerButtons({ speaker, isLarge = false }: PlayerButtonsProps) {
  const { devid } = speaker;
  // Music from the hub disables the previous and next buttons, but not play and pause.
  const { isPlaying, isFromHub } = useNowPlaying(speaker);
  const iconColor = common().COLOR_ICON_NORMAL;
  // Applies to the previous and next buttons. The middle one is larger: 56 beside 36, or 32 beside
  // 26 in the bar.
  const size = isLarge ? 36 : 26;
  // The middle button's icon, label and command all follow isPlaying, so a playing speaker shows
  // pause and is sent pause.
  return (
    <>
      {isLarge && (
        <ButtonIcon
          iconName="skip_previous"
          accessibilityLabel={speakerStrings.previousTrack}
          {...{ size, iconColor }}
          disable={isFromHub}
          onPress={() => send(commands.previous(devid))}
        />
      )}
      <ButtonIcon
        iconName={isPlaying ? 'pause' : 'play-arrow'}
        accessibilityLabel={isPlaying ? uiStrings.pause : uiStrings.play}
        iconColor={iconColor}
        size={isLarge ? 56 : 32}
        onPress={() => send(commands.play(devid, isPlaying ? 'pause' : 'play'))}
      />
      <ButtonIcon
        iconName="skip_next"
        accessibilityLabel={speakerStrings.nextTrack}
        {...{ size, iconColor }}
        disable={isFromHub}
        onPress={() => send(commands.next(devid))}
      />
    </>
  );
}
