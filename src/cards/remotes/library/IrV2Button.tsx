import { type ComponentProps, useEffect, useRef } from 'react';
import { IrRoundButton } from '@/ui/buttons';
import { useStableHandlers } from '@/ui/press/useStableHandlers';

interface IrV2ButtonProps extends ComponentProps<typeof IrRoundButton> {
  /** For repeating keys: called once for a short press, and faster and faster while the key is held. */
  onLongPressButton?: () => void;
}

const FIRST_REPEAT_MS = 1000;
const FASTEST_REPEAT_MS = 200;
const FASTER_BY_MS = 100;

/** Key of a remote from the IR code library. */
export const IrV2Button = ({ onLongPressButton, ...key }: IrV2ButtonProps) =>
  onLongPressButton ? (
    <RepeatingButton {...key} onRepeat={onLongPressButton} />
  ) : (
    <IrRoundButton isActive {...key} />
  );

function RepeatingButton({ onRepeat, ...key }: IrV2ButtonProps & { onRepeat: () => void }) {
  const { repeat } = useStableHandlers({ repeat: onRepeat });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasRepeated = useRef(false);
  const stop = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);

  const repeatAfter = (delay: number) => {
    timer.current = setTimeout(() => {
      hasRepeated.current = true;
      repeatAfter(Math.max(delay - FASTER_BY_MS, FASTEST_REPEAT_MS));
      repeat();
    }, delay);
  };

  return (
    <IrRoundButton
      isActive
      {...key}
      takesQuickTaps
      onPressIn={() => {
        stop();
        hasRepeated.current = false;
        repeatAfter(FIRST_REPEAT_MS);
      }}
      onPressOut={stop}
      // A short press takes effect only at its end, because the touch may also begin a swipe to the next page.
      onPress={() => {
        if (!hasRepeated.current) repeat();
        hasRepeated.current = false;
      }}
    />
  );
}
