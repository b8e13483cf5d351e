import { memo } from 'react';
import { common } from '@/ui/theme';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';

const palette = common();

/** Card of a voice speaker. The icon is green while the speaker is connected. A tap opens its settings. */
export const DeviceVoiceSpeaker = memo(function DeviceVoiceSpeaker({
  device,
  width,
  style,
  deviceName,
  onControl,
}: DeviceCardProps) {
  return (
    <BaseControl
      width={width}
      style={style}
      deviceName={deviceName}
      iconName="mic"
      iconColor={device?.is_connect === 1 ? palette.STATUS_ONLINE_COLOR : palette.DEVICE_ICON_COLOR_INACTIVE}
      statusTitle=" "
      isActive={false}
      onPressDevice={() => onControl?.()}
    />
  );
});
