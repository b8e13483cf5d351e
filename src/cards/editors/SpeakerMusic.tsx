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
    if (url && url !== song?.url) void fetchSong(url).then(setSong);
  }, [url, song]);
  const songTitle = url && ((song?.url === url && song.title) || getFileName(url));

  const openTitleSheet = (titles: string[], onPick: (index: number) => void) => {
    if (titles.length === 0) showBanner(deviceStrings.noMusic);
    else
      choose(
        titles.map((title, index) => ({ title, leftIconName: 'music-note', onPress: () => onPick(index) })),
      );
  };
  const chooseFromHub = async (mac: string) => {
    const result = await speaker.getListMusicFromHC(mac).catch(() => undefined);
    const songs = result && hasSucceeded(result) && Array.isArray(result.data) ? (result.data as Song[]) : [];
    openTitleSheet(
      songs.map(({ title }) => title),
      (index) => {
        setSong(songs[index]);
        onChange({ url: songs[index].url });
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
        onPress: () => openTitleSheet(tracks.map(getTrackTitle), (index) => onChange(index + 1)),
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

/** Returns the file name at the end of a URL, because a whole URL is too long for the title. */
const getFileName = (url: string) => url.split('/').pop() || url;

async function fetchSong(url: string): Promise<Song> {
  const result = await speaker.getDetailMusicFromHC(url).catch(() => undefined);
  const found = result && hasSucceeded(result) ? (result.data as Partial<Song> | null) : undefined;
  return { url, title: found?.title ?? '' };
}

interface Song {
  title: string;
  url: string;
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 10, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // `minWidth` lets the title shrink. Otherwise a long word pushes the button out of the row.
  title: { flex: 1, minWidth: 0, fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
