import { createContext, useContext, useMemo } from 'react';
import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { useNewest } from '@/platform/views/useNewest';

type ActionProps = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;

interface SwipeActions {
  names: readonly string[];
  run: (index: number) => void;
}

/** What lies behind the edge of the row around. */
export const SwipeActionsContext = createContext<SwipeActions | undefined>(undefined);

/** The value of the context. It stays the same while the names do, so that no row is drawn again for it. */
export function useSwipeActions(buttons: readonly { label: string; onPress: () => void }[]) {
  const newest = useNewest(buttons);
  const list = JSON.stringify(buttons.map(({ label }) => label));
  return useMemo(() => {
    const names: string[] = JSON.parse(list);
    if (names.length === 0) return undefined;
    return { names, run: (index: number) => newest.current[index]?.onPress() };
  }, [list]);
}

const PREFIX = 'swipe ';

/**
 * For what takes a screen reader's focus in a row: its menu offers what others find by a swipe, besides the actions
 * that it has itself.
 */
export function useActionsBehind(own: ActionProps = {}): ActionProps {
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
