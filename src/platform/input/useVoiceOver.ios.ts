import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Whether the iPhone's screen reader speaks. It presses by a touch in the middle of what it reads, and so would press
 * whatever lies over that.
 */
export function useVoiceOver(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn);
    const listening = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => listening.remove();
  }, []);
  return isOn;
}
