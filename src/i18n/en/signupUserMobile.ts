export const signupUserMobile = {
  title: 'Register Mobile Number',
  hint: 'Please enter your mobile number for verification',
  codeHint: 'Enter sent code to {0}',
  success: 'Mobile registration successful',
  sendAgain: 'Send Again',
  sendAgainAtSec: 'Send again at {0} second later',
  error: {
    mobileIsRequired: 'Enter your mobile number',
    mobileNumberInvalid: 'Mobile number is invalid',
    invalidCode: 'Invalid code!',
    alreadySend: 'Ticket for signup mobile user is already generated!',
  },
};
