import { Vibration } from 'react-native';

/** Without a duration for as long as the phone's maker finds right. Does nothing on a machine that can't. */
export const vibrate = (durationMs?: number): void => Vibration.vibrate(durationMs);
