import type { ExpoConfig } from 'expo/config';

const isVesk = process.env.EXPO_PUBLIC_BRAND === 'vesk';
const id = isVesk ? 'app.vesk.home' : 'app.tavin.home';

const config: ExpoConfig = {
  name: isVesk ? 'PelorinV2' : 'Tavin Pro',
  slug: 'smart-home-app',
  version: '1.0.0',
  scheme: isVesk ? 'vesk' : 'tavin',
  userInterfaceStyle: 'automatic',
  ios: { bundleIdentifier: id, supportsTablet: true },
  android: { package: id },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-asset',
    'expo-font',
    'expo-image',
    'expo-localization',
    'expo-secure-store',
    'expo-screen-orientation',
    'expo-splash-screen',
  ],
};

export default config;
