import { AppState } from 'react-native';

/**
 * Calls `callback` once at the given time. Phones stop timers while they sleep, so it may be called later, when the user
 * returns to the app. Returns a function that cancels the call.
 */
export function callAt(time: number, callback: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const cancel = () => {
    clearTimeout(timer);
    listener.remove();
  };
  const startTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      cancel();
      callback();
    }, time - Date.now());
  };
  const listener = AppState.addEventListener('change', startTimer);
  startTimer();
  return cancel;
}
