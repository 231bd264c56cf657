import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';

export const PaymentTabStyles = themedStyles(() => ({
  /** The sheet keeps its size while its content is on the way. */
  tab: { minHeight: Constants.paymentSliderHeight },
  /** For a tab in which nothing is chosen: it may show no more than the amount, the payer and the receiver. */
  lowTab: { minHeight: 200 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  /** The gap between the switch of cards and deposits and the page under it. */
  pages: { gap: 15 },
  newCard: { padding: Constants.viewPadding },
  fields: { gap: 10, paddingHorizontal: Constants.viewPadding, paddingBottom: 10 },
}));
