import { speaker as commands } from '@/connection/commands/speaker';
import { getListMusicUSB, getTrackTitle } from '@/devices';
import { getListMusicUSB as loadTracks } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getChosenSpeaker, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { Id } from '@/store/types';
import { deviceStrings, speakerStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { isTablet } from '@/ui/layout';
import { send } from '../speakerCommands';
import { TrackList } from './TrackList';

/** Lists the tracks on the USB stick in the selected speaker. */
export function UsbMusicList({ onViewListSpeaker }: { onViewListSpeaker: () => void }) {
  const dispatch = useAppDispatch();
  const speaker = useAppSelector(getChosenSpeaker);
  const isLoading = useAppSelector(({ speakers }) => speakers.listMusicUSB.loading);
  const tracks = getLastTracks(speaker);
  const devid = speaker?.devid;
  // Tablets show the speakers beside the music, so they need no button.
  if (devid === undefined && !isTablet)
    return (
      <ButtonOverlay
        title={speakerStrings.errorChooseSpeaker}
        onPress={onViewListSpeaker}
        style={{ margin: 16 }}
      />
    );
  return (
    <TrackList
      tracks={tracks.map((track) => ({ title: getTrackTitle(track), artist: track?.Artist }))}
      onPlay={(index) => devid !== undefined && send(commands.playUsbDisk(devid, index + 1))}
      isLoading={isLoading}
      onRefresh={() => dispatch(loadTracks(undefined))}
      emptyText={devid === undefined ? speakerStrings.errorChooseSpeaker : deviceStrings.noMusic}
    />
  );
}

let lastList: { devid?: Id; tracks: ReturnType<typeof getListMusicUSB> } = { tracks: [] };

/**
 * Returns the last list of tracks that the speaker has sent. The speaker's state contains only its latest response, so
 * the list disappears from the state once a track plays. `lastList` keeps it, even while another music source is shown.
 */
function getLastTracks(speaker?: Partial<SpeakerDeviceRecord>) {
  const hasList = speaker?.states?.ConfigSpeaker?.configCmd === 'getPlaylistUSB';
  if (hasList || speaker?.devid !== lastList.devid)
    lastList = { devid: speaker?.devid, tracks: getListMusicUSB(speaker) };
  return lastList.tracks;
}
