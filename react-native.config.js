module.exports = {
  dependencies: {
    'react-native-webview': {
      platforms: {
        android: {
          packageImportPath: 'import bank.phone.PagePackage;',
          packageInstance: 'new PagePackage()',
        },
      },
    },
  },
};
