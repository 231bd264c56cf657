export const bottomTabs = {
  home: 'Home',
  dashboard: 'Dashboard',
  pandrel: 'Pandrel',
  profile: 'Profile',
  cardAndDeposit: 'Card & Deposit',
  transfer: 'Transfer',
};
