import { useRef } from 'react';
import { speaker as commands } from '@/connection/commands/speaker';
import { getListMusicUSB, getTrackTitle } from '@/devices';
import { getListMusicUSB as loadTracks } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getChosenSpeaker, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { deviceStrings, speakerStrings } from '@/strings';
import { TrackList } from './TrackList';

/** The tracks on the stick in the chosen speaker. */
export function UsbMusicList() {
  const dispatch = useAppDispatch();
  const speaker = useAppSelector(getChosenSpeaker);
  const isLoading = useAppSelector(({ speakers }) => speakers.listMusicUSB.loading);
  const tracks = useLastTracks(speaker);
  const devid = speaker?.devid;
  return (
    <TrackList
      tracks={tracks.map((track) => ({ title: getTrackTitle(track), artist: track?.Artist }))}
      onPlay={(index) => devid !== undefined && commands.playUsbDisk(devid, index + 1).catch(() => {})}
      isLoading={isLoading}
      onRefresh={() => dispatch(loadTracks(undefined))}
      emptyText={devid === undefined ? speakerStrings.errorChooseSpeaker : deviceStrings.noMusic}
    />
  );
}

/** A speaker tells its last answer only: as soon as it plays a track, the list that the track was from is gone. */
function useLastTracks(speaker?: Partial<SpeakerDeviceRecord>) {
  const last = useRef({ devid: speaker?.devid, tracks: getListMusicUSB() });
  const hasList = speaker?.states?.ConfigSpeaker?.configCmd === 'getPlaylistUSB';
  if (hasList || speaker?.devid !== last.current.devid)
    last.current = { devid: speaker?.devid, tracks: getListMusicUSB(speaker) };
  return last.current.tracks;
}
