interface SystemAlertButton {
  text: string;
  onPress?: () => void;
}

/** The system's own dialog. Every button closes it. */
export type SystemAlert = (title: string, message: string, buttons: SystemAlertButton[]) => void;
