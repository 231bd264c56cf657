export const channels = {
  mobile: 'Mobile Bank',
  internetBank: 'Internet Bank',
};
