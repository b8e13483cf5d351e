import { type ComponentProps, useEffect, useRef } from 'react';
import { IrRoundButton } from '@/ui/buttons';
import { useNewestHandlers } from '@/ui/press/useNewestHandlers';

interface IrV2ButtonProps extends ComponentProps<typeof IrRoundButton> {
  /** For keys that repeat: runs once for a short press, and again and again, faster and faster, while the key is held. */
  onLongPressButton?: () => void;
}

const FIRST_REPEAT_MS = 1000;
const FASTEST_REPEAT_MS = 200;
const FASTER_BY_MS = 100;

/** A key of a code-library remote. */
export const IrV2Button = ({ onLongPressButton, ...key }: IrV2ButtonProps) =>
  onLongPressButton ? (
    <RepeatingButton {...key} onRepeat={onLongPressButton} />
  ) : (
    <IrRoundButton isActive {...key} />
  );

function RepeatingButton({ onRepeat, ...key }: IrV2ButtonProps & { onRepeat: () => void }) {
  const { repeat } = useNewestHandlers({ repeat: onRepeat });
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
      isHasty
      onPressIn={() => {
        stop();
        hasRepeated.current = false;
        repeatAfter(FIRST_REPEAT_MS);
      }}
      onPressOut={stop}
      // A swipe to the next page that begins on the key is no press, so the short one counts here.
      onPress={() => {
        if (!hasRepeated.current) repeat();
        hasRepeated.current = false;
      }}
    />
  );
}
