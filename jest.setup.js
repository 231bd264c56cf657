jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('#/platform/buildConfig', () => ({
  buildConfig: require('./editions/readEditions').readEdition('zarvin-en', __dirname).build,
}));
