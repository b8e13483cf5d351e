import { useEffect, useState } from 'react';
import { device } from '@/platform/device';
import { lockOrientation } from '@/platform/phone/screen';
import { showStatusBar } from '@/platform/phone/statusBar';
import { useAppSelector } from '@/store/hooks';

/** Android tablets show videos in their place only. */
export const canFillScreen = !(device.os === 'android' && device.isTablet);

/** For a video that may take the whole screen: phones turn on their side, and the status bar goes. */
export function useFullScreen(onChange: (isFull: boolean) => void) {
  const [isFull, setIsFull] = useState(false);
  const hasStatusBar = useAppSelector(({ config }) => config.showStatusBar);
  useEffect(() => {
    if (!isFull) return;
    showStatusBar(false);
    lockOrientation(true);
    return () => {
      showStatusBar(hasStatusBar);
      lockOrientation(device.isTablet);
    };
  }, [isFull, hasStatusBar]);
  return {
    isFull,
    changeFull(next: boolean) {
      setIsFull(next);
      onChange(next);
    },
  };
}
