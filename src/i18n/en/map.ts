export const map = {
  branch: 'Branch',
  atm: 'Atm',
  name: 'Name',
  address: 'Address',
  phoneNumber: 'Phone number',
  faxNumber: 'Fax number',
  currentLocation: 'Current location',
  exceptions: {
    emptyBranchList: 'Branch list is empty',
    emptyAtmList: 'Atm list is empty',
    cannotAccessCurrentLocation: 'Cannot access current location',
  },
};
