/** Font sizes in points. */
export const Typography = {
  actionViewText: 12,
  footer1: 13,
  summary1: 15,
  summary2: 14,
  sliderDepositNumber: 16,
  addCardPan: 18,
} as const;
