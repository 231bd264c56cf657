export const cardServicesScreen = {
  cardServices: 'Card services',
  payBill: 'Bill payment',
  topUp: 'Top up',
  login: 'User login',
};
