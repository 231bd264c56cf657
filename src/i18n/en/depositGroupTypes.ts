export const depositGroupTypes = {
  JARI_ACCOUNT: 'Current deposit',
  SPECIAL_LONG_ACCOUNT: 'Special long term deposit',
  OTHERS: 'Other deposits',
  EDARE_SHODE: 'Managed funds',
  ANDOKHTE_ACCOUNT: 'Saved deposit',
  SPECIAL_SHORT_ACCOUNT: 'Special short term deposit',
  PASANDAZ: 'Saving deposit',
  SHORT_ACCOUNT: 'Short term deposit',
  LONG_ACCOUNT: 'Long term deposit',
};
