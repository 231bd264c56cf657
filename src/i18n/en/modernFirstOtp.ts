export const modernFirstOtp = {
  autoUpdateHint: 'The {0} field will be updated automatically',
  modernFirstOtpIsNotActive: 'To get the ticket automatically, refer to the OTP and activate it',
  getFromOtpGenerator: 'Get {0} via OTP generator',
  getTicketBySms: 'Receive security ticket via SMS',
  enterTicket: 'Enter the security ticket',
  codeNotReceived: 'If you do not receive the security ticket, {0}',
  pressSendAgain: 'press Send again',
  sendAgain: 'Send again',
  ticketSent: 'The security ticket has been sent to your phone number',
  enterOtpPass: 'To get ticket, please enter your OTP password',
  pleaseWaitForNewOtp: 'Please wait for get new OTP',
};
