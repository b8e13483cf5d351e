/*
 * Shows the player of one speaker, from its name and cover down to the loop and volume controls.
 * The component keeps no state of its own: it derives what it shows from the speaker record, and
 * its presses go out as commands. The open player's movement belongs to the parent, which passes
 * in whether it has come to rest and is told when to close it.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { speaker as commands } from '@/connection/commands/speaker';
import { getDeviceName, getLoopMode, getSpeakerName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { Id } from '@/store/types';
import { speakerStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { portraitBar, ribbonWidth } from '@/ui/bars/barHeight';
import { isTablet } from '@/ui/layout';
import { PressArea } from '@/ui/press/PressArea';
import { common, imgs } from '@/ui/theme';
import { send } from '../speakerCommands';
import { useNowPlaying } from '../useNowPlaying';
import { PlayerButtons } from './PlayerButtons';
import { PlayerVolume } from './PlayerVolume';
import { TrackPosition } from './TrackPosition';

interface FullPlayerProps {
  speaker: SpeakerDeviceRecord;
  /** Whether the player has come to rest at full height. */
  isFull: boolean;
  /**
   * Called by the arrow button and, on tablets, also by a press on the speaker's name.
   */
  onClose: () => void;
}

/** The player over the whole screen. */
export function FullPlayer({ speaker, isFull, onClose }: FullPlayerProps) {
  // The effect depends on this id and not on the record. A new record for the same speaker
  // therefore doesn't trigger another request.
  const { devid } = speaker;
  const { title, artist } = useNowPlaying(speaker);
  // Requests the position within the track, because speakers rarely report it by themselves.
  useEffect(() => {
    // Sends nothing while the player is still moving. The request is repeated when the player
    // comes to full height again or shows another speaker.
    if (isFull) send(commands.getPlaybackState(devid));
  }, [isFull, devid]);

  const showSpeakers = () => {
    // Tablets show the speakers behind the player, so closing it is enough.
    if (isTablet) {
      onClose();
      return;
    }
    // On phones, the panel is hidden before the list opens, in the same order as in MusicHome. The
    // optional call skips this step when there is no panel.
    overlays.speakerPannel?.hide();
    navigation.open('speakerList');
  };

  // The button shows this mode and also sends it with the loop command, so a press passes on the
  // current mode and not the wanted one.
  const loopMode = getLoopMode(speaker);
  const loop = getLoopButton(loopMode);
  // An empty artist is replaced by a space, which keeps the line's height, so the controls don't
  // shift between tracks with and without an artist.
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <ButtonIcon
          iconName="keyboard_arrow_down"
          accessibilityLabel={speakerStrings.closePlayer}
          iconColor={palette.COLOR_ICON_NORMAL}
          onPress={onClose}
        />
        <PressArea feedback="fade" onPress={showSpeakers} style={styles.name}>
          <Text numberOfLines={1} style={styles.title}>
            {getSpeakerName(speaker) || getDeviceName(speaker)}
          </Text>
        </PressArea>
      </View>
      <View style={styles.cover}>
        <Image source={imgs().imgDefaultPlayMusic} resizeMode="contain" style={styles.picture} />
      </View>
      <View style={styles.controls}>
        <View>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.artist}>
            {artist || ' '}
          </Text>
        </View>
        <TrackPosition speaker={speaker} isFull={isFull} />
        <View style={styles.buttons}>
          <PlayerButtons isLarge speaker={speaker} />
        </View>
        <View style={styles.ends}>
          <ButtonIcon
            iconName={loop.icon}
            accessibilityLabel={loop.name}
            iconColor={palette.COLOR_ICON_NORMAL}
            onPress={() => send(commands.loop(devid, loopMode))}
          />
          <PlayerVolume speaker={speaker} />
        </View>
      </View>
    </View>
  );
}

/**
 * Converting to a string lets the number 1 and the text '1' select the same case. Values other
 * than 1 and 2, including a missing mode, show repeat all. The name describes the current mode,
 * not what a press will change it to.
 */
function getLoopButton(mode: Id) {
  switch (String(mode)) {
    case '1':
      return { icon: 'repeat_one', name: speakerStrings.repeatOne };
    case '2':
      return { icon: 'shuffle', name: speakerStrings.shuffle };
    default:
      return { icon: 'repeat', name: speakerStrings.repeatAll };
  }
}

/**
 * Has to come before the styles, which read it while the module loads.
 */
const palette = common();

/**
 * The cover takes the height that the header and the controls leave, and its minimum height of 0
 * lets it shrink on low screens. The controls stop growing at 560, so on a page 800 wide they are
 * centred with 120 free on each side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  header: {
    ...portraitBar,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 8,
    marginTop: 14,
    marginLeft: 8,
    // As wide as the button on the left, so that the name is centred.
    marginRight: Math.max(ribbonWidth, 50),
  },
  name: { flex: 1, height: 44, justifyContent: 'center' },
  cover: { flex: 1, alignSelf: 'stretch', minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '70%', height: '70%' },
  controls: { width: '100%', maxWidth: 560, gap: 12, paddingHorizontal: 24, paddingBottom: 16 },
  title: {
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  artist: {
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 24 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
