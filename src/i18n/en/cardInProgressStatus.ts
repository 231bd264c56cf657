export const cardInProgressStatus = {
  FIRST_ISSUE: 'First Issue',
  REPLICATE: 'Replication',
  REPLICATE_NEW: 'Issuing with new pan',
  REPLICATE_OLD: 'Issuing with previous pan',
};
