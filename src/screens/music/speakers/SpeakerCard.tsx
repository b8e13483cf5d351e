/*
 * Draws a speaker that plays alone or leads a group, with its title, menu and volume, and adds a
 * `SlaveSpeakerRow` below for each follower. Selecting, muting, changing the volume and changing
 * the group pass through `runIfSpeakerOnline` first, while the menu and the info screen also open
 * for an offline speaker. What the card shows comes from the `speaker` prop and `useNowPlaying`,
 * whereas the candidates for a group are read from the store when the menu opens. Menus are shown
 * through the parent's `choose`, which the follower rows use too.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { speaker as commands } from '@/connection/commands/speaker';
import { getDeviceName, getListSlave, getMusicPlaying, getMute, getVolume } from '@/devices';
import { navigation } from '@/handles/navigation';
import { getDetailMusicInfoPlaying, selectSpeaker } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppStore } from '@/store/hooks';
import { getListSpeakerFullState, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { hasHttp } from '@/store/services/validators';
import { deviceStrings, speakerStrings } from '@/strings';
import { Icon } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PressArea } from '@/ui/press/PressArea';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import { common } from '@/ui/theme';
import { changeVolume, send, showToastOnSuccess } from '../speakerCommands';
import { useNowPlaying } from '../useNowPlaying';
import { CardSurface } from './CardSurface';
import { changeSpeakerGroup, joinGroup } from './groups';
import { runIfSpeakerOnline } from './runIfSpeakerOnline';
import { SlaveSpeakerRow } from './SlaveSpeakerRow';
import { SpeakerCardHeader } from './SpeakerCardHeader';
import { VolumeRow } from './VolumeRow';

/**
 * Shows the options in a sheet that belongs to the list, so a card or row needs no sheet of its
 * own.
 */
export type Choose = (options: readonly ActionSheetOption[], title?: string) => void;

interface SpeakerCardProps {
  speaker: SpeakerDeviceRecord;
  choose: Choose;
}

/** Card of a speaker. A tap selects it for the music tab. */
export function SpeakerCard({ speaker, choose }: SpeakerCardProps) {
  const { devid } = speaker;
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const name = getDeviceName(speaker);
  const { title } = useNowPlaying(speaker);
  // The last reported title is outdated while the speaker is offline.
  const status = speaker.isOffline ? deviceStrings.offline : title;
  // This list decides both which group action the menu offers and which rows are drawn below the
  // card.
  const slaves = getListSlave(speaker);

  const uri = getMusicPlaying(speaker)?.uri;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each track
  useEffect(() => {
    // Only web addresses are looked up. With `speaker` as a dependency, each new record of the
    // speaker would repeat the request for the same track.
    if (uri && hasHttp(uri)) dispatch(getDetailMusicInfoPlaying(uri, speaker));
  }, [uri]);

  // On a tablet the list stays open after a selection, in line with `SpeakerList`, which has no
  // back button there.
  const select = () => {
    dispatch(selectSpeaker(devid));
    if (!isTablet) navigation.back();
  };
  // The chosen speaker becomes the leader and this one its follower: choosing B in the menu of A
  // calls `joinGroup(A, B)`. The chosen speaker needs its own online check, because the menu entry
  // has checked only this one.
  const chooseGroup = (others: SpeakerDeviceRecord[]) =>
    choose(
      others.map((other) => ({
        title: getDeviceName(other),
        leftIconName: 'speaker',
        onPress: () => runIfSpeakerOnline(other, () => joinGroup(speaker, other)),
      })),
      speakerStrings.chooseSpeakerToJoin,
    );
  const showMore = () => {
    // Reading the state on the press gives the current list without rendering the card again
    // whenever another speaker changes. The speaker itself is removed, since it can't join itself.
    const others = getListSpeakerFullState(store.getState()).filter((other) => other.devid !== devid);
    // A speaker with followers is offered the end of its group, and one without followers is
    // offered a leader to join. The second action only opens another sheet, so the loading overlay
    // appears later, in `joinGroup`.
    const groupAction =
      slaves.length > 0
        ? { title: speakerStrings.cancelGroup, act: () => changeSpeakerGroup(() => commands.unGroup(devid)) }
        : { title: speakerStrings.speakerGroup, act: () => chooseGroup(others) };
    choose([
      {
        title: speakerStrings.speakerInfor,
        leftIconName: 'info',
        onPress: () => navigation.open('speakerInfo', { item: speaker, isMaster: true }),
      },
      ...(others.length > 0
        ? [
            {
              title: groupAction.title,
              leftIconName: 'speaker-group',
              onPress: () => runIfSpeakerOnline(speaker, groupAction.act),
            },
          ]
        : []),
    ]);
  };
  // The mute state is compared as text here: '1' shows the speaker as muted, and '0' is the value
  // for which a press shows the mute toast.
  const mute = getMute(speaker);
  const toggleMute = () => {
    // The command gets the current state, so `mute` must be read before the request and not
    // inverted here.
    const change = commands.mute(devid, mute);
    if (mute === '0') void showToastOnSuccess(change, speakerStrings.mute);
    else send(change);
  };

  // The press area fills the card and comes before the content, so the content lies on top of it.
  // Buttons and the slider therefore get their own touches, and touches elsewhere fall through to
  // the press area.
  return (
    <View>
      <CardSurface>
        <PressArea
          accessibilityLabel={`${name}, ${status}`}
          onPress={() => runIfSpeakerOnline(speaker, select)}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.content}>
          <SpeakerCardHeader name={name} onMore={showMore} />
          <View style={styles.middle}>
            <Icon name="speaker" size={56} color="white" />
            <View style={styles.status}>
              <Icon name="signal" size={16} color="white" />
              <Text numberOfLines={1} style={styles.track}>
                {status}
              </Text>
            </View>
          </View>
          <VolumeRow
            name={name}
            report={speaker}
            volume={getVolume(speaker)}
            isMuted={mute === '1'}
            onMute={() => runIfSpeakerOnline(speaker, toggleMute)}
            onChange={(volume) => runIfSpeakerOnline(speaker, () => changeVolume(devid, volume))}
          />
        </View>
      </CardSurface>
      {slaves.map((slave, index) => (
        <SlaveSpeakerRow
          key={slave.ip}
          slave={slave}
          master={speaker}
          isLast={index === slaves.length - 1}
          choose={choose}
        />
      ))}
    </View>
  );
}

const palette = common();

/**
 * `box-none` lets the container ignore touches but not its children, and `none` excludes the
 * children as well. Without them the content would cover the press area, and a tap on the card
 * wouldn't select the speaker.
 */
const styles = StyleSheet.create({
  content: { padding: 8, pointerEvents: 'box-none' },
  middle: { flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  status: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: { flex: 1, color: 'white', fontSize: palette.FONT_SIZE_CONTENT },
});
