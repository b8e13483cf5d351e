import { StatusBar } from 'react-native';

/** Light text, since every theme is dark at the top. */
export function showStatusBar(isVisible: boolean): void {
  StatusBar.setBarStyle('light-content');
  StatusBar.setHidden(!isVisible, 'fade');
}
