import { memo, useMemo } from 'react';
import type { DeviceOpeners } from '@/cards/live/createCardCallbacks';
import { LiveDevice } from '@/cards/live/LiveDevice';
import type { DeviceRecord } from '@/store/types';
import { isTablet } from '@/ui/layout';

interface ShortcutDeviceItemProps {
  item: DeviceRecord;
  widthDevice: number;
  /** Opens an IR remote beside the dashboard. Only used on tablets. */
  onPressDeviceIR?: (device: DeviceRecord) => void;
}

/** Tile of a favourite device on the dashboard. */
export const ShortcutDeviceItem = memo(function ShortcutDeviceItem({
  item,
  widthDevice,
  onPressDeviceIR = () => {},
}: ShortcutDeviceItemProps) {
  const openers = useMemo(
    (): DeviceOpeners | undefined => (isTablet ? { IR: onPressDeviceIR, IRV2: onPressDeviceIR } : undefined),
    [onPressDeviceIR],
  );
  return <LiveDevice device={item} width={widthDevice} withRoom moreMenu={!isTablet} openers={openers} />;
});
