/** Tests load a module when they first use it, so an index such as `#/kit/utils` costs only what is taken from it. */
const runsWhenUsed = (path) => path.startsWith('#/') || path === 'react-native';

module.exports = (api) => {
  if (!api.env('test')) return { presets: ['babel-preset-expo'] };
  return {
    presets: [['babel-preset-expo', { lazyImports: runsWhenUsed }]],
    // Jest can't run `import()` in Node without special flags, so it becomes `require()` in tests.
    plugins: ['@babel/plugin-transform-dynamic-import'],
  };
};
