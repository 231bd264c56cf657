import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';

export const PaymentTabStyles = themedStyles(() => ({
  /** Keeps the sheet's height while its content is loading. */
  tab: { minHeight: Constants.paymentSliderHeight },
  /** For a tab without a slider: it may show only the amount, the payer and the receiver. */
  lowTab: { minHeight: 200 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  /** The gap between the tab bar for cards and deposits and the page below it. */
  pages: { gap: 15 },
  newCard: { padding: Constants.viewPadding },
  fields: { gap: 10, paddingHorizontal: Constants.viewPadding, paddingBottom: 10 },
}));
