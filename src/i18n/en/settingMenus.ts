export const settingMenus = {
  TransactionsSmsActivation: {
    title: 'Receive Transactions SMS',
    description: 'An SMS is sent to you for each transaction of your deposits',
    commission: ' will be deducted from the selected deposit number for subscription commission',
    commissionAmount: 'Subscription fee',
    mobile: 'Mobile Number',
    changeMobile: 'Change Mobile Number',
    subscriptionInfo:
      'After subscription expiration, it will be activated automatically if the deposit balance covers the commission',
    chooseDepositForCommission: 'Please choose deposit number',
    successMsg: 'Sms activation is registered successfully until %DATE%',
    alreadyActivated: 'This service is already activated until %DATE%',
  },
  bankTransactionsSms: {
    title: 'Bank Transactions SMS',
    editRegisterMobileNumber: {
      title: 'Register or Edit Mobile Number',
      description: 'Register or edit the mobile number that receives your transactions SMS',
    },
  },
  changePassword: {
    title: 'Change Password',
  },
  changeSecondPassword: {
    title: 'Change Deposit Second Password',
  },
  enableFingerPrint: {
    title: 'Enable Fingerprint',
  },
  enableFaceID: {
    title: 'Enable Face ID',
  },
  changeUsername: {
    title: 'Change Username',
  },
  checkUpdate: {
    title: 'Check for updates',
  },
  calendar: {
    title: 'Calendar',
  },
  messageReception: {
    title: 'Change Message Reception Type',
    description: '',
  },
  changeMobileNumber: {
    title: 'Change Mobile Number',
  },
  activateTransactionSms: {
    title: 'Activate Transaction SMS',
  },
  branchesMap: {
    title: 'Map and Branches',
  },
  branches: 'Branches',
  map: 'Map',
  displaySetting: {
    alertAndroid: 'To change display setting, App must be restarted',
    alertIOS: 'To change display setting, Please reopen the app',
    title: 'Display Settings',
    dark: 'Dark',
    dark2: 'Dark',
    light: 'Light',
  },
  notSaved: 'Your choice could not be saved. The phone may be full: make room and try again.',
  languageSetting: {
    alert: 'For change language, Please reopen the app',
    title: 'Change language',
  },
  deActivateSmsAutoExtend: {
    title: 'Cancel message automatic extend',
    description:
      'By cancelling automatic extend bank messages will not be sent to you after the expiration date.',
    success: 'SMS automatic extend cancellation completed.',
  },
};
