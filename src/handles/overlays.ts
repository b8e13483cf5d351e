import type { ReactNode } from 'react';
import type { Id } from '@/store/types';

export interface AlertButton {
  text?: string;
  onPress?: () => void;
  /** Whether the dialog stays open after a press. */
  unHide?: boolean;
  /** Like `unHide`, but calls `onPress` immediately. Only works for the right button. */
  dontClose?: boolean;
}

export interface AlertOptions {
  title?: string;
  message?: string;
  renderMessage?: () => ReactNode;
  renderContent?: () => ReactNode;
  leftButton?: AlertButton;
  middleButton?: AlertButton;
  rightButton?: AlertButton;
  width?: number;
  blurView?: '1' | boolean;
  hasTextInput?: boolean;
  notScale?: boolean;
  /** Whether other dialogs are dropped while this one is open. Otherwise the next dialog replaces it. */
  isFinal?: boolean;
  onClose?: () => void;
}

export interface AlertHandle {
  alert(options: AlertOptions): void;
  close(callback?: () => void): void;
}

export interface NotifyOptions {
  title: string;
  message?: string;
  type?: 'info' | 'error' | 'warning' | 'success';
  /** Default: true. */
  autoHide?: boolean;
  timeDissmiss?: number;
  timeDismiss?: number;
}

/** Button on the loading overlay with which the user can leave a long wait. */
export interface CancelAction {
  title: string;
  onPress: () => void;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * App-wide overlays. The main container mounts each of them once and stores its handle here, so that no props have to
 * be passed down. A slot is undefined until then.
 */
export interface Overlays {
  /** Dialog for questions and messages. `feedback` has functions for the usual ones. */
  customAlert?: AlertHandle;
  /** Dialog for custom content, for example to teach the keys of an IR remote or to enter the PIN. */
  LearnIr?: AlertHandle;
  /** Dialog for the full-screen alarm, which may open while the user is entering the PIN in `LearnIr`. */
  alarm?: AlertHandle;
  /** Like `LearnIr`, but without a modal window of its own. Used for voice speakers and QR code scanners. */
  TessoAlert?: AlertHandle;
  /** Dialog for questions about a joining device. */
  AddNewDevice?: AlertHandle;
  /** Loading overlay over the whole screen. */
  customLoading?: { show(text?: string, cancelAction?: CancelAction): void; hide(): void };
  /** The banner at the top. */
  notify?: {
    pushNotify(options: NotifyOptions): void;
    show(options: NotifyOptions): void;
    /** Hides the current banner and shows the next one in the queue. */
    hide(): void;
  };
  /** Short text in the middle of the screen that hides by itself. */
  toast?: { show(text: string): void };
  /** A device's own panel in the middle of the screen. */
  overlay?: {
    show(options: { renderContent: () => ReactNode; origin?: Rect; [option: string]: unknown }): void;
    /** With an `idbase`, closes the panel only if it was opened with the same `idbase`. */
    hide(idbase?: number): void;
    forceUpdate(): void;
  };
  /** Menu of buttons beside the pressed element. */
  moreMenu?: {
    show(options: {
      origin: Rect;
      buttons: { iconName: string; title?: string; onPress?: () => void }[];
    }): void;
  };
  /** Bar at the bottom with actions for the selected entries. */
  moreAction?: {
    show(options: Record<string, unknown>): void;
    update(options: Record<string, unknown>): void;
    hide(): void;
    snapShow(): void;
    snapHide(): void;
  };
  /** Card with a title that the user can drag away. */
  panel?: { show(options: Record<string, unknown>): void };
  /** Sends the command `act` to a hub after a countdown. `homeid` is only needed for a hub of another home. */
  rebootConfirm?: { show(hc: { mac: string }, act: string, homeid?: Id): void };
  /** Panel with the music that is playing. */
  speakerPannel?: { show(): void; hide(): void };
}

export const overlays: Overlays = {};
