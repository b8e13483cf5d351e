import { AppState } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import { isVideoPlaying, onVideoStop } from '../video/playingVideos';
import type { OnVolumeKey } from './volumeKeys.types';

/** Time until the native player has closed its audio session after a video has stopped. */
const SESSION_END_MS = 1500;

/** Phones report only the new volume, so the pressed key is derived from the change. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  let lastVolume: number | undefined;
  let isAway = false;
  const readVolume = () =>
    VolumeManager.getVolume().then(
      ({ volume }) => {
        lastVolume ??= volume;
      },
      () => {},
    );
  void readVolume();
  // Forgets the volume when the app goes to the background, because other apps may change it.
  const appStateSubscription = AppState.addEventListener('change', (state) => {
    isAway = state !== 'active';
    if (isAway) lastVolume = undefined;
    else void readVolume();
  });
  const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
    // An audio session that is reopened reports the current volume, although no key was pressed.
    if (type !== 'music' || volume === lastVolume) return;
    if (lastVolume !== undefined && !isAway) listener(volume > lastVolume ? 'UP' : 'DOWN');
    lastVolume = volume;
  });
  // iPhones report volume changes only while the app's audio session is active. `enable` activates it, but must not run
  // during a video, because it would mute the video in silent mode.
  let timer: ReturnType<typeof setTimeout>;
  const openSession = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      void (isVideoPlaying() ? VolumeManager.setActive() : VolumeManager.enable());
    }, SESSION_END_MS);
  };
  openSession();
  const removeStopListener = onVideoStop(openSession);
  // If the phone is in silent mode, loading the volume library can mute a playing video. 'Playback' restores the sound.
  if (isVideoPlaying()) void VolumeManager.setCategory('Playback');
  return () => {
    clearTimeout(timer);
    removeStopListener();
    appStateSubscription.remove();
    subscription.remove();
  };
};
