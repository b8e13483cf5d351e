const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.transformer.getTransformOptions = require('../../../metro.config').transformer.getTransformOptions;
// The packages are installed in the main app's folder.
config.watchFolders = [join(__dirname, '../../../node_modules')];

module.exports = config;
