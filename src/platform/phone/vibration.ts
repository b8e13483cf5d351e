import { Vibration } from 'react-native';

/** Vibrates for the phone's default duration if none is given. Does nothing on devices that can't vibrate. */
export const vibrate = (durationMs?: number): void => Vibration.vibrate(durationMs);
