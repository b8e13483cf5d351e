import * as ScreenOrientation from 'expo-screen-orientation';
import * as SplashScreen from 'expo-splash-screen';

const CLOSE_SPLASH_MS = 100;

/** Phones are held upright, tablets lie on their side. A browser window keeps its shape. */
export function lockOrientation(isOnItsSide: boolean): void {
  const { LANDSCAPE, PORTRAIT_UP } = ScreenOrientation.OrientationLock;
  ScreenOrientation.lockAsync(isOnItsSide ? LANDSCAPE : PORTRAIT_UP).catch(() => {});
}

/** Called as the app's code loads: the splash picture stays until `closeSplash`. */
export function keepSplash(): void {
  SplashScreen.setOptions({ duration: CLOSE_SPLASH_MS, fade: true });
  SplashScreen.preventAutoHideAsync().catch(() => {});
}

export function closeSplash(): void {
  SplashScreen.hideAsync().catch(() => {});
}
