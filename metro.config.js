const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Persian letters as they are take a third of the bytes of their escapes.
config.transformer.minifierConfig.output = { ...config.transformer.minifierConfig.output, ascii_only: false };

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/importLater.js');

/**
 * React Native still carries the renderer of its old architecture, and loads it for a few functions that the new one
 * has as well.
 */
const chooseRenderer = (name) => name.replace(/Renderer\/shims\/ReactNative$/, 'Renderer/shims/ReactFabric');

/** What the library for animations has for browsers, and its check of versions while the app is developed. */
const NOT_FOR_RELEASES =
  /react-native-reanimated\/src\/((common|layoutReanimation)\/web|platform-specific\/workletsVersion)\b/;

config.resolver.resolveRequest = (context, name, platform) => {
  const module = context.resolveRequest(context, chooseRenderer(name), platform);
  const isIdle = platform !== 'web' && !context.dev && NOT_FOR_RELEASES.test(module.filePath);
  return isIdle ? { type: 'empty' } : module;
};

module.exports = config;
