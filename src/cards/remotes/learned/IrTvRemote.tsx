import { irGetIconAndNameTV } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { TvPad } from '../TvPad';
import { learnedTv } from '../tvLayouts';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

export function IrTvRemote(props: LearnedPadProps) {
  const { keyFor, sheet } = useLearnedKeys(props, (id) => irGetIconAndNameTV(id).displayName);
  return (
    <>
      <TvPad
        layout={learnedTv}
        size={props.size}
        renderKey={(buttonId, look) => (
          <IrRoundButton {...keyFor(buttonId)} iconName={irGetIconAndNameTV(buttonId).icon} {...look} />
        )}
      />
      {sheet}
    </>
  );
}
