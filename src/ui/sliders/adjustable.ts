import type { ViewProps } from 'react-native';

interface Adjustable {
  label?: string;
  min: number;
  max: number;
  value: number;
  /** What to read out in place of the bare number. */
  valueText?: string;
  /** A key or a screen reader wants the value so many steps up or down. */
  moveBy: (steps: number) => void;
}

const KEY_STEPS: Record<string, number> = {
  ArrowUp: 1,
  ArrowRight: 1,
  PageUp: 10,
  ArrowDown: -1,
  ArrowLeft: -1,
  PageDown: -10,
};
const SCREEN_READER_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/** What makes a view a slider for keyboards and screen readers. */
export function adjustable({ label, min, max, value, valueText, moveBy }: Adjustable): ViewProps {
  const onKeyDown = (event: { key: string; preventDefault(): void }) => {
    if (!KEY_STEPS[event.key]) return;
    event.preventDefault();
    moveBy(KEY_STEPS[event.key]);
  };
  return {
    ...({ onKeyDown, tabIndex: 0 } as object),
    accessible: true,
    role: 'slider',
    accessibilityActions: SCREEN_READER_ACTIONS,
    onAccessibilityAction: ({ nativeEvent }) => moveBy(nativeEvent.actionName === 'increment' ? 1 : -1),
    accessibilityLabel: label,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': value,
    'aria-valuetext': valueText,
  };
}
