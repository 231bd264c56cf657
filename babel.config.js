module.exports = (api) => {
  // Node's test runner can't fetch a module by `import()`; the bundler can.
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
