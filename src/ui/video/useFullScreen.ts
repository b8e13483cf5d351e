import { useEffect, useState } from 'react';
import { device } from '@/platform/device';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { lockOrientation } from '@/platform/phone/screen';
import { showStatusBar } from '@/platform/phone/statusBar';
import { useNewest } from '@/platform/views/useNewest';
import { useAppSelector } from '@/store/hooks';

/** Android tablets show videos in their place only. */
export const canFillScreen = !(device.os === 'android' && device.isTablet);

/**
 * For a video that may take the whole screen: phones turn on their side, the status bar goes, and the back button leads
 * out. `onChange` also hears of a video that goes away while it fills the screen.
 */
export function useFullScreen(onChange: (isFull: boolean) => void) {
  const [isFull, setIsFull] = useState(false);
  const hasStatusBar = useAppSelector(({ config }) => config.showStatusBar);
  const latest = useNewest({ onChange, hasStatusBar });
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
