/*
 * Shows the TV pad with the learned TV layout and gives each key the handlers from useLearnedKeys.
 */
import { irGetIconAndNameTV } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { TvPad } from '../TvPad';
import { isNumberKey, learnedTv } from '../tvLayouts';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

export function IrTvRemote(props: LearnedPadProps) {
  const { getKeyProps, sheet } = useLearnedKeys(props, (id) => irGetIconAndNameTV(id).displayName);
  return (
    <>
      <TvPad
        layout={learnedTv}
        size={props.size}
        renderKey={(buttonId, style) => {
          // Quick taps are limited to learned number keys, since a tap on an unlearned key opens a
          // sheet. The pad's style comes last and overrides the props before it.
          const key = getKeyProps(buttonId);
          return (
            <IrRoundButton
              {...key}
              takesQuickTaps={key.isActive && isNumberKey(buttonId)}
              iconName={irGetIconAndNameTV(buttonId).icon}
              {...style}
            />
          );
        }}
      />
      {sheet}
    </>
  );
}
