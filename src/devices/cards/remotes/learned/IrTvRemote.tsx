/*
 * Joins the TV pad to the keys a user has taught: each id gets its icon and name from
 * irGetIconAndNameTV and its button props from useLearnedKeys. The hook's sheet is rendered beside
 * the pad.
 */
import { irGetIconAndNameTV } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { TvPad } from '../TvPad';
import { learnedTv } from '../tvLayouts';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

export function IrTvRemote(props: LearnedPadProps) {
  const { keyFor, sheet } = useLearnedKeys(props);
  return (
    <>
      <TvPad
        layout={learnedTv}
        size={props.size}
        renderKey={(buttonId, look) => {
          const { icon, displayName } = irGetIconAndNameTV(buttonId);
          // The look comes last, so it wins over props of the same name from keyFor.
          return <IrRoundButton {...keyFor(buttonId, displayName)} iconName={icon} {...look} />;
        }}
      />
      {sheet}
    </>
  );
}
