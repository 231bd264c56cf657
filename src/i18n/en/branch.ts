export const branch = {
  emptyBranchList: 'Branch list is empty',
  code: 'Branch Code',
  phoneNumber: 'Phone number',
  fax: 'Fax',
  address: 'Address',
  unKnown: 'Unknown',
  branches: 'Branches',
};
