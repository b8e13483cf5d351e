import type { DeviceLike } from '@/devices';
import type { Execution } from '@/store/types';
import type { BaseControlProps } from './control/BaseControl';

/** What a list gives the card of a device. */
export interface DeviceCardProps extends Omit<BaseControlProps, 'onControl' | 'buttons'> {
  device?: DeviceLike & { is_connect?: unknown };
  loadingTitle?: string;
  /** Sends the command; without one it opens the device's own screen. */
  onControl?: (command?: Execution) => void;
  onSelectSchedule?: () => void;
  onSelectHistory?: () => void;
  onSelectInfo?: () => void;
}
