import { irv2GetIconAndNameSTB, irv2GetIconAndNameTV } from '@/devices';
import { TvPad } from '../TvPad';
import { librarySetTopBox, libraryTv } from '../tvLayouts';
import { IrV2Button } from './IrV2Button';
import { createKeyPressHandler, type IrV2PadProps } from './padProps';

const REPEATING = ['volume_up', 'volume_down', 'channel_up', 'channel_down'];

export const IrV2TvRemote = (props: IrV2PadProps) => (
  <CodePad {...props} layout={libraryTv} describe={irv2GetIconAndNameTV} />
);

export const IrV2SetTopBoxRemote = (props: IrV2PadProps) => (
  <CodePad {...props} layout={librarySetTopBox} describe={irv2GetIconAndNameSTB} />
);

interface CodePadProps extends IrV2PadProps {
  layout: typeof libraryTv;
  describe: typeof irv2GetIconAndNameTV;
}

function CodePad({ layout, describe, ...props }: CodePadProps) {
  const press = createKeyPressHandler(props);
  return (
    <TvPad
      layout={layout}
      size={props.size}
      renderKey={(irid, look) => {
        const { icon, displayName } = describe(irid);
        const act = () => press(irid);
        return (
          <IrV2Button
            {...(REPEATING.includes(irid) ? { onLongPressButton: act } : { onPress: act })}
            iconName={icon}
            accessibilityLabel={displayName}
            {...look}
          />
        );
      }}
    />
  );
}
