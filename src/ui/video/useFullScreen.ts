import { useEffect, useState } from 'react';
import { device } from '@/platform/device';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { lockOrientation } from '@/platform/phone/screen';
import { showStatusBar } from '@/platform/phone/statusBar';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { useAppSelector } from '@/store/hooks';

/** Whether videos can fill the screen. Not on Android tablets. */
export const supportsFullScreen = !(device.os === 'android' && device.isTablet);

/**
 * Full-screen state of a video. In full screen, phones rotate to landscape, the status bar is hidden, and the back
 * button leaves full screen. `onChange` is also called if the video unmounts in full screen.
 */
export function useFullScreen(onChange: (isFull: boolean) => void) {
  const [isFull, setIsFull] = useState(false);
  const hasStatusBar = useAppSelector(({ config }) => config.showStatusBar);
  const latest = useLatestRef({ onChange, hasStatusBar });
  useEffect(() => {
    if (!isFull) return;
    latest.current.onChange(true);
    showStatusBar(false);
    lockOrientation(true);
    const stopListening = onHardwareBack(() => {
      setIsFull(false);
      return true;
    });
    return () => {
      stopListening();
      lockOrientation(device.isTablet);
      showStatusBar(latest.current.hasStatusBar);
      latest.current.onChange(false);
    };
  }, [isFull]);
  return { isFull, changeFull: setIsFull };
}
