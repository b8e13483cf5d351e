import type { ReactNode } from 'react';
import type { Id } from '@/store/types';

export interface AlertButton {
  text?: string;
  onPress?: () => void;
  /** A press leaves the dialog open. */
  unHide?: boolean;
  /** Right button only: a press acts at once and leaves the dialog open. */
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
  /** True unless given. */
  autoHide?: boolean;
  timeDissmiss?: number;
  timeDismiss?: number;
}

/** A button on the veil, for a wait that may take minutes. */
export interface WayOut {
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
 * The app-wide overlays. The main container mounts each once and puts it here; whoever needs one calls it
 * through this record, so nothing is passed down through properties. A slot is empty until then.
 */
export interface Overlays {
  /** Questions and messages; `feedback` has the usual ones. */
  customAlert?: AlertHandle;
  /** The general dialog for content of one's own, from PIN prompts to alarms. Learning a remote was its first use. */
  LearnIr?: AlertHandle;
  /** Like `LearnIr`, but within the app's own window: voice speakers and scanners. */
  TessoAlert?: AlertHandle;
  /** The dialogs of a device that joins. */
  AddNewDevice?: AlertHandle;
  /** The veil over the whole screen while something must finish. */
  customLoading?: { show(text?: string, wayOut?: WayOut): void; hide(): void };
  /** The banner at the top. */
  notify?: {
    pushNotify(options: NotifyOptions): void;
    show(options: NotifyOptions): void;
    /** What shows goes now, and what waits comes. */
    hide(): void;
  };
  /** A short text in the middle of the screen that goes by itself. */
  toast?: { show(text: string): void };
  /** A device's own panel in the middle of the screen. */
  overlay?: {
    show(options: { renderContent: () => ReactNode; origin?: Rect; [option: string]: unknown }): void;
    /** With the number of an opening only that one. */
    hide(idbase?: number): void;
    forceUpdate(): void;
  };
  /** Buttons beside the place on screen that was pressed. */
  moreMenu?: {
    show(options: {
      origin: Rect;
      buttons: { iconName: string; title?: string; onPress?: () => void }[];
    }): void;
  };
  /** The bar at the bottom with what can be done to the selected entries. */
  moreAction?: {
    show(options: Record<string, unknown>): void;
    update(options: Record<string, unknown>): void;
    hide(): void;
    snapShow(): void;
    snapHide(): void;
  };
  /** A card with a title that can be dragged away. */
  panel?: { show(options: Record<string, unknown>): void };
  /** Sends the command `act` to a hub after a countdown; the current home's hub unless `homeid` says otherwise. */
  rebootConfirm?: { show(hc: { mac: string }, act: string, homeid?: Id): void };
  /** The panel with the music that plays now. */
  speakerPannel?: { show(): void; hide(): void };
}

export const overlays: Overlays = {};
