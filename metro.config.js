const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Persian letters as they are take a third of the bytes of their escapes.
config.transformer.minifierConfig.output = { ...config.transformer.minifierConfig.output, ascii_only: false };

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/importLater.js');

/**
 * React Native still carries the renderer of its old architecture, and loads it for a few functions that the new one
 * has as well.
 */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name.replace(/Renderer\/shims\/ReactNative$/, NEW_RENDERER), platform);
const NEW_RENDERER = 'Renderer/shims/ReactFabric';

module.exports = config;
