module.exports = {
  preset: 'jest-expo/android',
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  setupFiles: ['<rootDir>/jest.setup.js'],
  testMatch: ['<rootDir>/{src,demo-bank,editions,scripts}/**/*.test.{ts,tsx}'],
  // On a fresh clone nothing is compiled yet, and the first test of a file waits for all that it draws.
  testTimeout: 60_000,
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|@noble|@shopify|@maplibre|vazir-font)/?)',
  ],
};
