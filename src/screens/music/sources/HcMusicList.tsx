import { useEffect } from 'react';
import { speaker as commands } from '@/connection/commands/speaker';
import { showBanner } from '@/handles/feedback';
import { getListMusicFromHC } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getChosenSpeaker, getListMusicFromMacHc, type HubSong } from '@/store/selectors/speakerSelectors';
import { deviceStrings, speakerStrings } from '@/strings';
import { send } from '../speakerCommands';
import { TrackList } from './TrackList';

/** List of the songs that a hub stores for the home's speakers. */
export function HcMusicList({ onViewListSpeaker }: { onViewListSpeaker: () => void }) {
  const dispatch = useAppDispatch();
  const songs = useAppSelector(getListMusicFromMacHc);
  const isLoading = useAppSelector(({ speakers }) => speakers.listMusicFromHC.loading);
  const hasLoaded = useAppSelector(({ speakers }) =>
    speakers.listMusicFromHC.data.some(({ mac }) => mac === speakers.typePlay.macHcPlay),
  );
  const source = useAppSelector(({ speakers }) => speakers.typePlay);
  const speaker = useAppSelector(getChosenSpeaker);

  const load = () => void (source.macHcPlay && dispatch(getListMusicFromHC(source.macHcPlay)));
  // Loads the songs whenever the user selects a hub, even if it is the same hub as before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each selection creates a new `source`
  useEffect(load, [source]);

  const play = ({ url }: HubSong) => {
    if (speaker?.devid !== undefined) {
      send(commands.playUrl(speaker.devid, url));
      return;
    }
    showBanner(speakerStrings.errorChooseSpeaker);
    onViewListSpeaker();
  };
  return (
    <TrackList
      tracks={songs.map(({ title, artist }) => ({ title: title || ' ', artist }))}
      onPlay={(index) => play(songs[index])}
      isLoading={isLoading}
      onRefresh={load}
      hasFailed={!hasLoaded}
      emptyText={deviceStrings.noMusic}
    />
  );
}
