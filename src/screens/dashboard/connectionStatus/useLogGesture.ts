import { useState } from 'react';
import { globalApp } from '@/store/services/remoteLog';
import { getStore } from '@/store/storeHandle';

const TAP_MS = 150;
const PAUSE_MS = 500;
const DEFAULT_TAPS = 6;

/** Exactly so many quick taps, and then a pause, let a developer watch what the app does. */
export function useLogGesture() {
  const [handlers] = useState(() => {
    let taps = 0;
    let pressedAt: number | undefined;
    let pause: ReturnType<typeof setTimeout> | undefined;

    const finish = () => {
      const state = getStore()?.getState();
      if (state && taps === (Number(state.config.logConfig.number_press) || DEFAULT_TAPS)) connectLog();
      taps = 0;
    };
    return {
      onPressIn() {
        pressedAt = performance.now();
      },
      onPressOut() {
        if (!getStore()?.getState().config.logConfig.enable) return;
        const isQuick = pressedAt !== undefined && performance.now() - pressedAt < TAP_MS;
        taps = isQuick ? taps + 1 : 0;
        clearTimeout(pause);
        pause = setTimeout(finish, PAUSE_MS);
      },
    };
  });
  return handlers;
}

function connectLog(): void {
  const state = getStore()?.getState();
  if (!state) return;
  const { current_home_id, home_name } = state.homeStatus;
  try {
    globalApp.customLog?.connect({ home_id: current_home_id, home_name, localhost: state.config.localhost });
  } catch {
    // The developer sees that nothing arrives.
  }
}
