import type { DeviceLike } from '@/devices';
import type { Execution } from '@/store/types';
import type { BaseControlProps } from './control/BaseControl';

/** Props that all device cards take. */
export interface DeviceCardProps extends Omit<BaseControlProps, 'onControl' | 'buttons'> {
  device?: DeviceLike & { is_connect?: unknown };
  loadingTitle?: string;
  /** Called with the command to send, or without one to open the device's own screen. */
  onControl?: (command?: Execution) => void;
  onSelectSchedule?: () => void;
  onSelectHistory?: () => void;
  onSelectInfo?: () => void;
}
