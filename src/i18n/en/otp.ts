export const otp = {
  types: {
    MODERN_FIRST_PASSWORD: 'Login password',
    MODERN_SECOND_PASSWORD: 'Transfer password',
    CARD_FIRST_PASSWORD: 'Card first password',
    CARD_SECOND_PASSWORD: 'Card second password',
    BRANCH: 'Branch system password',
  },
  authenticationScreen: {
    login: {
      loginButton: 'Login',
      description: 'To login into {0} choose a password',
      otpLoginPassword: 'Password to login into {0}',
      password: 'Login password',
      enterOtpLoginPassword: 'Enter the login password',
      invalidPassword: 'Password is not valid',
      waitSeconds: 'The password was wrong too often. Try again in {0} seconds',
      waitMinutes: 'The password was wrong too often. Try again in {0} minutes',
      forgotPassword: 'Forgotten your password?',
      activateAgain: 'Activate again',
      resetOtpConfirm: 'Activate {0} application again',
      resetOtpDescription: 'If confirm, all activated passwords will be clear and repeat activation again.',
      noConnectionToGetConfig: 'Please make sure you have an internet connection to get the basic settings',
    },
    loginConfig: {
      enterRepeatPassword: 'Repeat password',
      passwordAndRepeatMismatch: 'The new password and its repetition are not equal',
      activateBiometricLoginWith: 'Easily login without entering password by activating %BIOMETRIC_TYPE%.',
    },
  },
  mainScreen: {
    copied: 'Copied',
    deactivateOtpConfirm: 'Are you sure you want to deactivate %OTP_TITLE%',
    deactivate: 'Deactivation',
    cardsManagement: 'Cards management',
    activateNewOtp: 'Activate new password',
    activationDescription: 'Activate your first password to start',
    help: {
      item1: 'Press a password to copy it',
    },
  },
  qrScannerScreen: {
    title: 'Scan QR code',
    scanOptions: 'Scan Card / QR',
    scanBtnTitle: 'Scan QR',
    scannerFormatError: 'The scanned QR code is invalid',
    scannerError: 'The scanned QR code is invalid',
  },
  qrTypeScreen: {
    title: 'QR type',
    selectOtpType: 'Please select the type of scanned QR',
  },
  repeatPasswordScreen: {
    title: 'Repeat password',
  },
  verificationCodeEntryScreen: {
    title: 'Security code',
    enterVerificationCode: 'Enter the messaged security code',
    clickOnLinkVerificationCode:
      'A sms in which the activation link is provided will be send to you, for the continuation of the activation please click on the link in the sms',
    codeNotReceivedWithQR:
      'If you have not received the security code, get a new QR and repeat the QR scan step',
    codeNotReceivedWithSelfActivation: 'If you do not receive the security code, {0}',
    linkNotReceivedWithSelfActivation: 'If you do not receive the sms containing link, {0}',
    pressSendAgain: 'press Send again',
    pleaseWait: 'please wait',
    sendAgain: 'Send again',
  },
  settingsScreen: {
    title: 'Settings',
    subTitle: 'OTP settings',
    changeOtpLoginPassword: 'Login into {0} change password',
    activateBiometricLoginWith: 'Login with %BIOMETRIC_TYPE% activation',
    currentPassword: 'Current password',
    newPassword: 'New password',
    newPasswordRepeat: 'Repeat new password',
    fillAllInputs: 'Please fill in all the blank fields',
    newPasswordAndRepeatMismatch: 'The new password and its repetition are not equal',
    newPasswordLength: 'Password must be {0} digits',
    invalidPassword: 'Current password is not valid',
    settingChanges: 'Change settings',
  },
  migrationScreen: {
    enterYourInfo: 'Enter your information',
    nationalCode: 'National code',
    password: '{0} password',
    enterPassword: 'Enter {0} password',
    enterNationalCode: 'Enter your national code',
    couldNotLoginActivateAgain:
      'Error logging into {0}. Please make sure your phone clock is match the local clock. If the issue persists, you should repeat the activation steps',
  },
  activationMethodScreen: {
    title: 'Activation method',
    selectMethod: 'Select the activation method',
    activateByUserAndPass: 'Activation with username and password',
    activateByQr: 'Activation with QR code',
    activateByUserAndPassDescription: 'Enter the username and password of one of your bank channels',
    activateByQrDescription: 'Scan the QR code that you received from the bank',
  },
  channelAuthenticationScreen: {
    title: 'Authentication',
    username: '{0} Username',
    password: '{0} Password',
    enterUsernameAndPassword: 'Enter username and password of your {0}',
    chosenChannel: 'chosen channel',
  },
  otpTypeScreen: {
    title: 'Password type',
    selectOtpType: 'Select the type of the password',
  },
  otpActivationCardScreen: {
    title: 'Card passwords',
    selectCard: 'Enable or disable {0} of your cards',
    cardOtpType: {
      CARD_FIRST_PASSWORD: 'first password',
      CARD_SECOND_PASSWORD: 'second password',
    },
  },
  exceptions: {
    invalid_credential_error: {
      qrActivation: 'Entered security code is invalid. Please get a new QR code and repeat the activation',
      selfActivation: 'Entered security code is invalid. Please press "Send Again" and enter the new code',
      selfLinkActivation: 'Entered security code is invalid. Please repeat the activation',
    },
    physical_token_already_exist_exceptions:
      'You received the hardware token. Activation is not accessible. Please visit the branch',
    invalid_user_error: 'National ID is invalid',
    general_unknown:
      'Service is not available at the moment. Please make sure you have an internet connection',
    invalid_card_error: 'Card information is not valid',
    short_password: 'Password is short',
  },
  bottomHelp: 'To generate the correct password, the phones clock must match the local clock',
};
