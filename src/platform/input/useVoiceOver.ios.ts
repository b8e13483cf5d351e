import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Whether VoiceOver is on. It presses a control by touching its centre, so it would press any view that lies over that
 * point.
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
