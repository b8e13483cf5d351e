import * as ScreenOrientation from 'expo-screen-orientation';
import * as SplashScreen from 'expo-splash-screen';

const CLOSE_SPLASH_MS = 100;

/** Locks the screen to landscape or portrait. Has no effect on browser windows. */
export function lockOrientation(isLandscape: boolean): void {
  const { LANDSCAPE, PORTRAIT_UP } = ScreenOrientation.OrientationLock;
  ScreenOrientation.lockAsync(isLandscape ? LANDSCAPE : PORTRAIT_UP).catch(() => {});
}

/** Keeps the splash screen open until `closeSplash` is called. Call this while the app's code loads. */
export function keepSplash(): void {
  SplashScreen.setOptions({ duration: CLOSE_SPLASH_MS, fade: true });
  SplashScreen.preventAutoHideAsync().catch(() => {});
}

export function closeSplash(): void {
  SplashScreen.hideAsync().catch(() => {});
}
