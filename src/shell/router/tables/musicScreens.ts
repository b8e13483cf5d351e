import { MusicTab } from '@/screens/music/MusicTab';
import { MusicUSB } from '@/screens/music/sources/MusicUSB';
import { SpeakerInfo } from '@/screens/music/speakers/SpeakerInfo';
import { SpeakerList } from '@/screens/music/speakers/SpeakerList';

export const musicScreens = {
  speaker: () => MusicTab,
  speakerList: () => SpeakerList,
  speakerInfo: () => SpeakerInfo,
  musicUSB: () => MusicUSB,
};
