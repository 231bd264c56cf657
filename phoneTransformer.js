const { resolve } = require('node:path');
const { unstable_transformerPath: transformerPath } = require('@expo/metro-config');
const { transform } = require(transformerPath);

/** They run before the first screen in any case, and nearly every module asks for them. */
const AT_ONCE = [
  'react',
  'react/jsx-runtime',
  'react-native',
  '#/app/AppConstants',
  '#/app/ScreensName',
  '#/app/System',
  '#/i18n',
  '#/theme/Colors',
  '#/theme/Constants',
  '#/theme/CustomerColors',
  '#/theme/Icons',
  '#/ui/styles/themedStyles',
  '#/ui/styles/tones',
  '../styles/themedStyles',
  '../styles/tones',
];

/** A module of the app runs when something of it is first used, not when another one names it. */
const whenUsed = (options, file) => ({
  ...options,
  inlineRequires: true,
  nonInlinedRequires: AT_ONCE,
  // Getters let what an index names wait as well; elsewhere they would only be more code.
  ...(!file.startsWith('src/kit/') && {
    customTransformOptions: { ...options.customTransformOptions, liveBindings: 'false' },
  }),
});

/** Only apps that renew themselves past their shop compare pictures by these. */
const withoutHashes = (code) => code.replace(/,\s*"?fileHashes"?:\s*\[[^\]]*\]/, '');

/** Streams, which the framework gives every app and this one never uses. */
const STREAMS = require.resolve('expo/virtual/streams.js');

module.exports.transform = async (config, root, file, content, options) => {
  if (options.platform === 'web') return transform(config, root, file, content, options);
  if (resolve(root, file) === STREAMS) return transform(config, root, file, Buffer.from(''), options);
  if (!file.startsWith('src/')) return transform(config, root, file, content, options);
  const result = await transform(config, root, file, content, whenUsed(options, file));
  if (options.type !== 'asset') return result;
  const output = result.output.map(({ data, ...part }) => ({
    ...part,
    data: { ...data, code: withoutHashes(data.code) },
  }));
  return { ...result, output };
};
