export const crashReporter = {
  title: '',
  message: 'Unexpected error has occurred.',
  messageForAlert: 'Please re run app.',
  button: 'OK',
};
