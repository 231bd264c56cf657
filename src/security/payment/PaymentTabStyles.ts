import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/themedStyles';

export const PaymentTabStyles = themedStyles(() => ({
  /** The sheet keeps its size while its content is on the way. */
  tab: { minHeight: Constants.paymentSliderHeight },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  fields: { gap: 10, paddingHorizontal: Constants.viewPadding },
}));
