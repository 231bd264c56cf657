/**
 * These modules run only when something of them is first used. So importing one name from an index file doesn't run
 * everything that the file exports.
 */
const runsWhenUsed = (path) => path.startsWith('#/') || path === 'react-native';

module.exports = (api) => {
  // Node's test runner can't fetch a module by `import()`; the bundler can.
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', { lazyImports: runsWhenUsed }]],
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
