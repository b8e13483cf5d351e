import { Platform, Vibration } from 'react-native';

/**
 * Vibrates for the phone's default duration if none is given. Does nothing on devices that can't vibrate. iPhones know
 * only one duration, which is long, so they don't vibrate if a shorter one is given.
 */
export function vibrate(durationMs?: number): void {
  if (durationMs === undefined || Platform.OS !== 'ios') Vibration.vibrate(durationMs);
}
