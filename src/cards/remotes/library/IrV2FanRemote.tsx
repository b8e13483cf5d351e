import { irv2GetIconAndNameFan } from '@/devices';
import { FanPad } from '../FanPad';
import { getFittingScale } from '../KeyBlock';
import { IrV2Button } from './IrV2Button';
import { createKeyPressHandler, type IrV2PadProps } from './padProps';

const KEYS = ['on_off', 'timer', 'swing', 'auto', 'speed'] as const;

export function IrV2FanRemote(props: IrV2PadProps) {
  const press = createKeyPressHandler(props);
  return (
    <FanPad
      keys={KEYS}
      scale={getFittingScale(props.size, { width: 420, height: 560 })}
      renderKey={(irid, style) => {
        const { icon, name, displayName } = irv2GetIconAndNameFan(irid);
        return (
          <IrV2Button
            iconName={icon}
            title={name}
            accessibilityLabel={displayName}
            onPress={() => press(irid)}
            {...style}
          />
        );
      }}
    />
  );
}
