import { memo } from 'react';
import { common } from '@/ui/theme';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';

/** Its microphone is green while the speaker is connected. A tap leads to its settings. */
export const DeviceVoiceSpeaker = memo(function DeviceVoiceSpeaker({
  device,
  width,
  style,
  deviceName,
  onControl,
}: DeviceCardProps) {
  const { STATUS_ONLINE_COLOR, COLOR_ICON_INACTIVE } = common();
  return (
    <BaseControl
      width={width}
      style={style}
      deviceName={deviceName}
      iconName="mic"
      iconColor={device?.is_connect === 1 ? STATUS_ONLINE_COLOR : COLOR_ICON_INACTIVE}
      statusTitle=" "
      isActive={false}
      onPressDevice={() => onControl?.()}
    />
  );
});
