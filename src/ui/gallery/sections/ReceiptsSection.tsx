import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { Navigation } from '#/platform/navigation';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { CustomButton } from '../../basics/CustomButton';
import { CustomButtonStyles } from '../../basics/CustomButtonStyles';
import { sampleReceipts } from '../sampleReceipts';
import { signIn } from '../signIn';

const { integratedReceipt } = ScreensName;

Navigation.register(
  integratedReceipt,
  async () => (await import('#/features/receipt/IntegratedReceipt')).IntegratedReceipt,
);

/** Logs in first, because a receipt can be saved as a favourite, which needs a customer. */
async function open(passProps: IntegratedReceiptProps): Promise<void> {
  await signIn();
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: integratedReceipt,
    isModal: true,
    isLastScreen: true,
    passProps,
  });
}

/** Buttons that open each receipt as the last screen of a flow. */
export const ReceiptsSection = (): ReactNode => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
    {Object.entries(sampleReceipts).map(([name, receipt]) => (
      <CustomButton
        key={name}
        title={name}
        backgroundStyles={CustomButtonStyles.secondary}
        textStyles={CustomButtonStyles.textSecondary}
        onPress={() => void open(receipt)}
      />
    ))}
  </View>
);
