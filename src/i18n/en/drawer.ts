export const drawer = {
  widgetStore: 'Pandrel',
  setting: 'Setting',
  logout: 'Logout',
  firstLoginMessage: 'Welcome! You are logged in for first time',
  lastLogin: 'Last login',
  cif: 'Customer ID',
};
