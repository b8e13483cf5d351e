import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { vibrate } from '@/platform/phone/vibration';
import { getStore } from '@/store/storeHandle';

export interface SceneHandlers {
  /** Runs the scene, or whatever a press on the card is for. */
  onPress?: () => void;
  onChange?: (isActive: boolean) => void;
  onLongPress?: () => void;
}

/** Handlers that stay the same and call the newest ones, so that new ones alone don't draw a card again. */
export function useNewestHandlers(handlers: SceneHandlers): Required<SceneHandlers> {
  const newest = useRef(handlers);
  useLayoutEffect(() => {
    newest.current = handlers;
  });
  const [stable] = useState(() => ({
    onPress: () => newest.current.onPress?.(),
    onChange: (isActive: boolean) => newest.current.onChange?.(isActive),
    onLongPress: () => newest.current.onLongPress?.(),
  }));
  return stable;
}

/** The two things that a press does to a card: it spins for a while, or it changes between active and not. */
export function useSceneCard(timeoutLoading: number, { onChange }: SceneHandlers) {
  const [isActive, setIsActive] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const spin = useCallback(() => {
    setIsLoading(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsLoading(false), timeoutLoading);
  }, [timeoutLoading]);

  return {
    isActive,
    isLoading,
    spin,
    toggle() {
      setIsActive(!isActive);
      onChange?.(!isActive);
    },
  };
}

export function vibrateIfWanted(): void {
  if (getStore()?.getState().config.vibrate) vibrate();
}
