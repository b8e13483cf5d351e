import { AccessibilityInfo } from 'react-native';

/** Makes a phone's screen reader read out a text once it has finished the current one. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
