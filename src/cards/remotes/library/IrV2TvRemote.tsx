import { irv2GetIconAndNameSTB, irv2GetIconAndNameTV } from '@/devices';
import { TvPad } from '../TvPad';
import { isNumberKey, librarySetTopBox, libraryTv } from '../tvLayouts';
import { IrV2Button } from './IrV2Button';
import { createKeyPressHandler, type IrV2PadProps } from './padProps';

const REPEATING_KEYS = ['volume_up', 'volume_down', 'channel_up', 'channel_down'];

export const IrV2TvRemote = (props: IrV2PadProps) => (
  <CodePad {...props} layout={libraryTv} getIconAndName={irv2GetIconAndNameTV} />
);

export const IrV2SetTopBoxRemote = (props: IrV2PadProps) => (
  <CodePad {...props} layout={librarySetTopBox} getIconAndName={irv2GetIconAndNameSTB} />
);

interface CodePadProps extends IrV2PadProps {
  layout: typeof libraryTv;
  getIconAndName: typeof irv2GetIconAndNameTV;
}

function CodePad({ layout, getIconAndName, ...props }: CodePadProps) {
  const press = createKeyPressHandler(props);
  return (
    <TvPad
      layout={layout}
      size={props.size}
      renderKey={(irid, style) => {
        const { icon, displayName } = getIconAndName(irid);
        const pressKey = () => press(irid);
        return (
          <IrV2Button
            {...(REPEATING_KEYS.includes(irid) ? { onLongPressButton: pressKey } : { onPress: pressKey })}
            takesQuickTaps={isNumberKey(irid)}
            iconName={icon}
            accessibilityLabel={displayName}
            {...style}
          />
        );
      }}
    />
  );
}
