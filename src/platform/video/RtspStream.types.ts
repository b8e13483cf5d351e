/** Props of a single stream. To play another address, render a new component with another `key`. */
export interface RtspStreamProps {
  /** Contains the camera's login, so it must not be logged or sent anywhere else. */
  address: string;
  isPaused: boolean;
  onPlaying: () => void;
  /** Called when the stream has failed. Only one of `onError`, `onEnd` and `onInterrupted` is called, and only once. */
  onError: () => void;
  /** Called when the stream has ended or was stopped. */
  onEnd: () => void;
  /** Called when the stream has stopped because the app was in the background. To continue, render a new component. */
  onInterrupted: () => void;
}
