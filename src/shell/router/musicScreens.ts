import { lazyScreen } from './lazyScreen';

/** The screens of music and the speakers that play it. */
export const musicScreens = {
  speaker: lazyScreen(() => import('@/screens/music/MusicTab').then(({ MusicTab }) => MusicTab)),
  speakerList: lazyScreen(() =>
    import('@/screens/music/speakers/SpeakerList').then(({ SpeakerList }) => SpeakerList),
  ),
  speakerInfo: lazyScreen(() =>
    import('@/screens/music/speakers/SpeakerInfo').then(({ SpeakerInfo }) => SpeakerInfo),
  ),
};
