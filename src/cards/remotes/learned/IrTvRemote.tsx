import { irGetIconAndNameTV } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { TvPad } from '../TvPad';
import { learnedTv } from '../tvLayouts';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

export function IrTvRemote(props: LearnedPadProps) {
  const { getKeyProps, sheet } = useLearnedKeys(props, (id) => irGetIconAndNameTV(id).displayName);
  return (
    <>
      <TvPad
        layout={learnedTv}
        size={props.size}
        renderKey={(buttonId, style) => (
          <IrRoundButton {...getKeyProps(buttonId)} iconName={irGetIconAndNameTV(buttonId).icon} {...style} />
        )}
      />
      {sheet}
    </>
  );
}
