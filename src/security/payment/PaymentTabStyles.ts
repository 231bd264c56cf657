import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';

export const PaymentTabStyles = themedStyles(() => ({
  /** The sheet keeps its size while its content is on the way. */
  tab: { minHeight: Constants.paymentSliderHeight },
  /** Nothing is chosen in it: the amount and the two ends are all that it always shows. */
  lowTab: { minHeight: 200 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  /** Between the switch and the page under it. */
  pages: { gap: 15 },
  newCard: { padding: Constants.viewPadding },
  fields: { gap: 10, paddingHorizontal: Constants.viewPadding, paddingBottom: 10 },
}));
