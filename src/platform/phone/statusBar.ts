import { StatusBar } from 'react-native';

/** Shows or hides the status bar. Its text is light, because every theme is dark at the top. */
export function showStatusBar(isVisible: boolean): void {
  StatusBar.setBarStyle('light-content');
  StatusBar.setHidden(!isVisible, 'fade');
}
