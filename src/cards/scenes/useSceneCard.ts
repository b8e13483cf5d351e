import { useCallback, useEffect, useRef, useState } from 'react';

export type SceneHandlers = {
  /** Runs the scene, or whatever a press on the card is for. */
  onPress?: () => void;
  onChange?: (isActive: boolean) => void;
  onLongPress?: () => void;
};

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
