import { i18n } from '#/i18n';

/** The steps of buying a plain gift card, for the progress bar. */
export const listSteps = (): { title: string }[] =>
  Object.values(i18n.giftCard.steps).map((title) => ({ title }));
