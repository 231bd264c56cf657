const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Persian letters as they are take a third of the bytes of their escapes.
config.transformer.minifierConfig.output = { ...config.transformer.minifierConfig.output, ascii_only: false };

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/importLater.js');

module.exports = config;
