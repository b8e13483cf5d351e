import { getMusicPlaying, getPlaying } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { hasHttp } from '@/store/services/validators';
import { speakerStrings } from '@/strings';

/** Returns the title, artist and state of what a speaker is playing. */
export function useNowPlaying(speaker: SpeakerDeviceRecord) {
  const hubs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const songInfo = useAppSelector(({ speakers }) => speakers.infoMusicPlay[speaker.hash ?? '']);
  const status = getPlaying(speaker);
  const track = getMusicPlaying(speaker);
  // Whether a hub stores the song. A song from a hub plays on its own, without a next or previous track. Speakers don't
  // report its title, so the app requests the title from the hub.
  const isFromHub = hubs.some(({ ip }) => !!ip && ip === getHost(track?.uri));
  const song = songInfo?.uri === track?.uri ? songInfo?.musicInfo : undefined;
  const { title, artist } = isFromHub
    ? { title: song?.title, artist: song?.artist }
    : { title: track?.Title, artist: track?.Artist };
  return {
    isPlaying: status === 'play',
    isFromHub,
    title: getTitle(status, toText(title)),
    artist: toText(artist),
  };
}

function getTitle(status: string | undefined, title: string): string {
  if (status === 'pause') return title || speakerStrings.pause;
  return (status === 'play' && title) || speakerStrings.unknow;
}

const toText = (value: unknown): string => String(value ?? '');

/** The host of a web address, without its port. */
const getHost = (address?: string): string =>
  address && hasHttp(address) ? (address.split('/')[2]?.split(':')[0] ?? '') : '';
