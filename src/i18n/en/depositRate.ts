export const depositRate = {
  emptyMessage: 'No item founded',
  subTitle: '{0} bank deposits rate',
  code: 'Code',
  currency: 'Currency',
  rate: 'Rate',
  percent: 'percent',
};
