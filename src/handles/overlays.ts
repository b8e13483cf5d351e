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
  customAlert?: AlertHandle;
  LearnIr?: AlertHandle;
  TessoAlert?: AlertHandle;
  AddNewDevice?: AlertHandle;
  customLoading?: { show(): void; hide(): void };
  notify?: { pushNotify(options: NotifyOptions): void; show(options: NotifyOptions): void };
  /** A short text in the middle of the screen that goes by itself. */
  toast?: { show(text: string): void };
  overlay?: {
    show(options: { renderContent: () => ReactNode; origin?: Rect; [option: string]: unknown }): void;
    hide(): void;
    forceUpdate(): void;
  };
  /** Buttons beside the place on screen that was pressed. */
  moreMenu?: {
    show(options: {
      origin: Rect;
      buttons: { iconName: string; title?: string; onPress?: () => void }[];
    }): void;
  };
  moreAction?: {
    show(options: Record<string, unknown>): void;
    update(options: Record<string, unknown>): void;
    hide(): void;
    snapShow(): void;
    snapHide(): void;
  };
  panel?: { show(options: Record<string, unknown>): void };
  /** Sends the command `act` to a hub after a countdown; the current home's hub unless `homeid` says otherwise. */
  rebootConfirm?: { show(hc: { mac: string }, act: string, homeid?: Id): void };
  speakerPannel?: { show(): void; hide(): void };
}

export const overlays: Overlays = {};
