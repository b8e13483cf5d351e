import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { speaker } from '@/connection/commands/speaker';
import { type ChosenMusic, getListMusicUSB, getTrackTitle } from '@/devices';
import { hasSucceeded, showBanner } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import { getDetailSpeaker } from '@/store/selectors/speakerSelectors';
import { getNameHC } from '@/store/services/hubName';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Button, ButtonIcon, ButtonLabelBorder } from '@/ui/buttons';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import { common } from '@/ui/theme';

const palette = common();

interface SpeakerMusicProps {
  device: DeviceRecord;
  music: ChosenMusic;
  /** Opens a sheet with these options. */
  choose: (options: readonly ActionSheetOption[]) => void;
  onChange: (music: ChosenMusic) => void;
  onDelete: () => void;
  isLoading: boolean;
  onReload: () => void;
}

/** Editor for the music that a speaker plays: one of its own tracks, or a song stored on a hub. */
export function SpeakerMusic({
  device,
  music,
  choose,
  onChange,
  onDelete,
  isLoading,
  onReload,
}: SpeakerMusicProps) {
  const tracks = getListMusicUSB(useAppSelector((state) => getDetailSpeaker(state, device)));
  const hubs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const url = typeof music === 'object' ? music.url : undefined;
  const [song, setSong] = useState<Song>();
  useEffect(() => {
    // The action stores only the song's URL, so the title has to be requested.
    if (url && url !== song?.url) void findSong(url).then(setSong);
  }, [url, song]);
  const songTitle = url && ((song?.url === url && song.title) || fileName(url));

  const offer = (titles: string[], pick: (at: number) => void) => {
    if (titles.length === 0) showBanner(deviceStrings.noMusic);
    else choose(titles.map((title, at) => ({ title, leftIconName: 'music-note', onPress: () => pick(at) })));
  };
  const chooseFromHub = async (mac: string) => {
    const answer = await speaker.getListMusicFromHC(mac).catch(() => undefined);
    const songs = answer && hasSucceeded(answer) && Array.isArray(answer.data) ? (answer.data as Song[]) : [];
    offer(
      songs.map(({ title }) => title),
      (at) => {
        setSong(songs[at]);
        onChange({ url: songs[at].url });
      },
    );
  };
  const chooseSource = () =>
    choose([
      ...hubs.map(({ mac }) => ({
        title: deviceStrings.musicFromHC(getNameHC(mac)),
        onPress: () => chooseFromHub(String(mac)),
      })),
      {
        title: deviceStrings.musicFromSpeaker,
        onPress: () => offer(tracks.map(getTrackTitle), (at) => onChange(at + 1)),
      },
    ]);

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.title}>{deviceStrings.music}</Text>
        {isLoading ? (
          <ActivityIndicator size="small" color={palette.COLOR_ICON_NORMAL} />
        ) : (
          <ButtonIcon iconName="cached" accessibilityLabel={deviceStrings.reload} onPress={onReload} />
        )}
        <ButtonIcon
          iconName="delete"
          accessibilityLabel={`${deviceStrings.delete} ${deviceStrings.music}`}
          onPress={onDelete}
        />
      </View>
      {songTitle || tracks.length > 0 ? (
        <View style={styles.header}>
          <Text numberOfLines={2} style={styles.title}>
            {songTitle || getTrackTitle(tracks[Number(music) - 1])}
          </Text>
          <ButtonLabelBorder title={deviceStrings.changeMusic} onPress={chooseSource} />
        </View>
      ) : (
        <Button width={240} borderRadius={8} title={deviceStrings.selectMusic} onPress={chooseSource} />
      )}
    </View>
  );
}

/** Returns the file name of a URL, because a long URL would be cut off before it. */
const fileName = (url: string) => url.split('/').pop() || url;

async function findSong(url: string): Promise<Song> {
  const answer = await speaker.getDetailMusicFromHC(url).catch(() => undefined);
  const found = answer && hasSucceeded(answer) ? (answer.data as Partial<Song> | null) : undefined;
  return { url, title: found?.title ?? '' };
}

interface Song {
  title: string;
  url: string;
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 10, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Otherwise a long word pushes the button out of the row.
  title: { flex: 1, minWidth: 0, fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
