import { AccessibilityInfo } from 'react-native';

/** Has a phone's screen reader say what has just appeared, once it has finished what it is saying. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
