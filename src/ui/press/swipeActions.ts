import { createContext, useContext, useMemo } from 'react';
import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';

type ActionProps = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;

interface SwipeActions {
  names: readonly string[];
  run: (index: number) => void;
}

/** The buttons behind the edge of the surrounding row. */
export const SwipeActionsContext = createContext<SwipeActions | undefined>(undefined);

/**
 * Returns the value for the context. It only changes when the labels do, so that other changes don't re-render the row.
 */
export function useSwipeActions(buttons: readonly { label: string; onPress: () => void }[]) {
  const newest = useLatestRef(buttons);
  const list = JSON.stringify(buttons.map(({ label }) => label));
  return useMemo(() => {
    const names: string[] = JSON.parse(list);
    if (names.length === 0) return undefined;
    return { names, run: (index: number) => newest.current[index]?.onPress() };
  }, [list]);
}

const PREFIX = 'swipe ';

/**
 * Accessibility props for the focusable element of a row. They add the buttons behind the row's edge to the actions of
 * a screen reader, besides the element's `own` ones.
 */
export function useSwipeAccessibilityActions(own: ActionProps = {}): ActionProps {
  const behind = useContext(SwipeActionsContext);
  if (!behind) return {};
  return {
    accessibilityActions: [
      ...(own.accessibilityActions ?? []),
      ...behind.names.map((label, index) => ({ name: `${PREFIX}${index}`, label })),
    ],
    onAccessibilityAction(event: AccessibilityActionEvent) {
      const { actionName } = event.nativeEvent;
      if (actionName.startsWith(PREFIX)) behind.run(Number(actionName.slice(PREFIX.length)));
      else own.onAccessibilityAction?.(event);
    },
  };
}
