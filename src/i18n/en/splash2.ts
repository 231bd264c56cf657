export const splash2 = {
  isCustomerOfBank: {
    title: 'I am customer of {0} bank',
    hint: 'Login, Forgot password, SignUp',
  },
  isNotCustomerOfBank: {
    title: 'I am not customer of {0} bank',
    hint: 'Inaugurated deposit',
  },
  lang: 'English',
  loginOrSignupHint: 'Log in or sign up',
};
