export const depositStatusTypes = {
  CLOSE: 'Closed',
  OPEN: 'Open',
  NEGATIVE_BLOCK: 'Blocked For Withdraw',
  POSITIVE_BLOCK: 'Blocked For Deposit',
  BLOCK: 'Blocked',
  RESTING: 'Dormant',
  OLD: 'Old',
  OPENING: 'Opening',
  undefined: '-',
};
