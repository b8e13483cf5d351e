const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// No app can open the code that `npm start` would show: this one isn't for Expo Go, and its own builds need none.
process.env.EXPO_NO_QR_CODE = '1';

// Each module runs when something first needs it, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The bundler writes these values into the code it keeps: a build with other values has to start from the sources.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
