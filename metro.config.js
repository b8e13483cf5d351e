const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Hides the QR code of `npm start`. The app doesn't run in Expo Go, and its own builds don't need the code.
process.env.EXPO_NO_QR_CODE = '1';

// Modules run when they are first used, not all when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The bundler inlines these values into the code that it caches, so the cache is only valid for the same values.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
