import { lazyScreen } from './lazyScreen';

/** The screens of the voice speakers and their set-up. */
export const voiceSpeakerScreens = {
  listTesso: lazyScreen(() => import('@/screens/voiceSpeakers/TessoList').then(({ TessoList }) => TessoList)),
  tessoControl: lazyScreen(() =>
    import('@/screens/voiceSpeakers/TessoControl').then(({ TessoControl }) => TessoControl),
  ),
  tessoDetail: lazyScreen(() =>
    import('@/screens/voiceSpeakers/TessoDetail').then(({ TessoDetail }) => TessoDetail),
  ),
  setupTessoStep1: lazyScreen(() =>
    import('@/screens/voiceSpeakers/setup/JoinSpeakerWifi').then(({ JoinSpeakerWifi }) => JoinSpeakerWifi),
  ),
  setupTessoStep2: lazyScreen(() =>
    import('@/screens/voiceSpeakers/setup/LogInToSpeaker').then(({ LogInToSpeaker }) => LogInToSpeaker),
  ),
  setupTessoWifiList: lazyScreen(() =>
    import('@/screens/voiceSpeakers/setup/SpeakerWifiList').then(({ SpeakerWifiList }) => SpeakerWifiList),
  ),
  tessoInitialSetting: lazyScreen(() =>
    import('@/screens/voiceSpeakers/setup/TessoInitialSetting').then(
      ({ TessoInitialSetting }) => TessoInitialSetting,
    ),
  ),
};
