/** Texts that a browser page needs before all other texts are loaded, or if loading them fails. */
export const beforeLoading = {
  general: {
    yes: 'Yes',
    no: 'No',
    error: 'Error',
    tryAgain: 'Try again',
  },
  exceptions: {
    connection_failed_title: 'Server Timeout',
    connection_failed: 'Connection failed. please try again',
    general_unknown: 'Service is not available at the moment',
    general_error: 'Your request cannot be executed at the moment please try later',
    noConnection: 'Poor internet connection',
    pageNotShown: 'This page cannot be shown',
  },
  messages: {
    confirmExit: 'Press back button to exit app',
  },
  login: {
    exitAppAlertTitle: 'Exit application',
    areYouSure: 'Are you sure?',
  },
  crashReporter: {
    title: '',
    message: 'Unexpected error has occurred.',
    messageForAlert: 'Please re run app.',
    button: 'OK',
  },
};
