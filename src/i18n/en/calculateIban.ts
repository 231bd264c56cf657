export const calculateIban = {
  calculateDeposit: 'Calculate Deposit',
  depositNumber: 'Deposit number',
  depositNumberBankName: '%bankName% bank deposit number',
  calculateIban: 'Calculate Iban',
  ibanNumber: 'IBAN number',
  favoriteIban: 'Favorite IBANs',
  ibanNickname: 'IBAN nickname',
  title: 'IBAN calculator',
  calculateIbanInfo: 'Enter the deposit number to get its IBAN',
  savedInquiries: 'Saved inquiries',
  exceptions: {
    invalid_traditional_number_error: 'Invalid number',
    invalid_card_error: 'Invalid card numbers',
    iban_info_not_available_error: 'Invalid iban numbers',
    invalid_iban_number_error: 'Invalid iban number',
    illegal_iban_number_error: 'The entered Sheba number does not belong to this bank',
  },
};
