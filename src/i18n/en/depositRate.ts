export const depositRate = {
  emptyMessage: 'No item found',
  subTitle: '{0} bank deposits rate',
  code: 'Code',
  currency: 'Currency',
  rate: 'Rate',
  percent: 'percent',
};
