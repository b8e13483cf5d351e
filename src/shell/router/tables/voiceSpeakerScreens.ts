import { ChangeNetworkForSpeaker } from '@/screens/hubs/setup/ChangeNetwork';
import { JoinSpeakerWifi } from '@/screens/voiceSpeakers/setup/JoinSpeakerWifi';
import { LogInToSpeaker } from '@/screens/voiceSpeakers/setup/LogInToSpeaker';
import { SpeakerWifiList } from '@/screens/voiceSpeakers/setup/SpeakerWifiList';
import { TessoInitialSetting } from '@/screens/voiceSpeakers/setup/TessoInitialSetting';
import { TessoControl } from '@/screens/voiceSpeakers/TessoControl';
import { TessoDetail } from '@/screens/voiceSpeakers/TessoDetail';
import { TessoList } from '@/screens/voiceSpeakers/TessoList';

export const voiceSpeakerScreens = {
  listTesso: () => TessoList,
  tessoControl: () => TessoControl,
  tessoDetail: () => TessoDetail,
  setupTessoStep0: () => ChangeNetworkForSpeaker,
  setupTessoStep1: () => JoinSpeakerWifi,
  setupTessoStep2: () => LogInToSpeaker,
  setupTessoWifiList: () => SpeakerWifiList,
  tessoInitialSetting: () => TessoInitialSetting,
};
