/** What a browser page must be able to say when it could not fetch the other texts. */
export const beforeLoading = {
  general: {
    error: 'Error',
    tryAgain: 'Try again',
  },
  exceptions: {
    connection_failed_title: 'Server Timeout',
    connection_failed: 'Connection failed. please try again',
    general_unknown: 'Service is not available at the moment',
    general_error: 'Your request cannot be executed at the moment please try later',
    noConnection: 'Poor internet connection',
  },
};
