/** One stream, from its start to its end. Another address takes another of these, by its `key`. */
export interface RtspStreamProps {
  /** It holds the camera's login, so it may go nowhere else, and into no log. */
  address: string;
  isPaused: boolean;
  onPlaying: () => void;
  /** Told once, and nothing after it. */
  onError: () => void;
  /** The same for a stream that ended or was stopped. */
  onEnd: () => void;
  /** The same for one that stands still since the app was away. A new one has to take its place. */
  onInterrupted: () => void;
}
