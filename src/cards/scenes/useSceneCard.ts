import { useCallback, useEffect, useRef, useState } from 'react';

export type SceneHandlers = {
  /** Called on each press, for example to run the scene. */
  onPress?: () => void;
  onChange?: (isActive: boolean) => void;
  onLongPress?: () => void;
};

/** State of a scene's card. `startSpinner` shows a spinner for `timeoutLoading`, and `toggle` changes `isActive`. */
export function useSceneCard(timeoutLoading: number, { onChange }: SceneHandlers) {
  const [isActive, setIsActive] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const startSpinner = useCallback(() => {
    setIsLoading(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsLoading(false), timeoutLoading);
  }, [timeoutLoading]);

  return {
    isActive,
    isLoading,
    startSpinner,
    toggle() {
      setIsActive(!isActive);
      onChange?.(!isActive);
    },
  };
}
