import { createContext, useContext, useMemo } from 'react';
import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';

type ActionProps = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;

interface SwipeActions {
  labels: readonly string[];
  run: (index: number) => void;
}

/** The buttons that a swipe on the surrounding row reveals. */
export const SwipeActionsContext = createContext<SwipeActions | undefined>(undefined);

/**
 * Returns the value for `SwipeActionsContext`. It only changes when a label does, so that new handlers don't re-render
 * the row.
 */
export function useSwipeActions(buttons: readonly { label: string; onPress: () => void }[]) {
  const latest = useLatestRef(buttons);
  const labelsKey = JSON.stringify(buttons.map(({ label }) => label));
  return useMemo(() => {
    const labels: string[] = JSON.parse(labelsKey);
    if (labels.length === 0) return undefined;
    return { labels, run: (index: number) => latest.current[index]?.onPress() };
  }, [labelsKey]);
}

const PREFIX = 'swipe ';

/**
 * Returns accessibility props for the focusable element of a row. They offer the row's swipe buttons as actions to
 * screen readers, after the element's `own` actions.
 */
export function useSwipeAccessibilityActions(own: ActionProps = {}): ActionProps {
  const swipeActions = useContext(SwipeActionsContext);
  if (!swipeActions) return {};
  return {
    accessibilityActions: [
      ...(own.accessibilityActions ?? []),
      ...swipeActions.labels.map((label, index) => ({ name: `${PREFIX}${index}`, label })),
    ],
    onAccessibilityAction(event: AccessibilityActionEvent) {
      const { actionName } = event.nativeEvent;
      if (actionName.startsWith(PREFIX)) swipeActions.run(Number(actionName.slice(PREFIX.length)));
      else own.onAccessibilityAction?.(event);
    },
  };
}
