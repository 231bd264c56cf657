export const changeUserPassInFirstLogin = {
  welcome: 'Welcome',
  welcomeMessage:
    'You are logged in with your current username and password. Choose a new username and password to increase the security of your account.',
  welcomeMessageForPassword:
    'You are logged in with your current password. Choose a new password to increase the security of your account.',
  internetBankMessage:
    'You are logged in with your current username and password. Change your username and password from Internet Bank to increase the security of your account.',
  internetBankMessageForPassword:
    'You are logged in with your current password. Change your password from Internet Bank to increase the security of your account.',
  title: 'Change username and password',
  titleForPassword: 'Change password',
  success: 'Username and password have been changed',
  successForPassword: 'Password has been changed',
  successMessage: 'Log in with your new username and password',
  successMessageForPassword: 'Log in with your new password',
  changeDefaultUsername: {
    minAndMax: 'The length of the username must be at least {0} and at most {1}.',
    requiredRules: 'Username must contain English letter and number.',
    originalUsernameRules: 'Username can contain (.), dash (-) and underscore (_).',
  },
  changeDefaultPassword: {
    minAndMax: 'The length of the password must be at least {0} and at most {1}.',
    originalPasswordRules:
      'Password must contain English small letter, capital letter, number and symbol like @,#,% and ....',
    passwordSecurityHint: 'Do not use First Name, Last Name or Personal number in password',
  },
  telephoneRules: 'Only digits: a telephone has no other keys.',
  usernameHintInSignupScreen:
    'The username must be combination of English letters and numbers. For greater flexibility, you may also use a dot(.), hyphen(-), or underscore(_).',
};
