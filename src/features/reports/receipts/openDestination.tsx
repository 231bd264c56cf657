import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomShare, openSheet, Sheet, type SheetProps } from '#/kit/ui';
import type { ReceiptDestination, DigitalReceipt } from '#/network/services/reportServices';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { describeDestination, generateTextMessage } from './receiptFacts';
import { ReceiptPanel } from './ReceiptPanel';

interface Props extends SheetProps {
  readonly receipt: DigitalReceipt;
  readonly destination: ReceiptDestination;
  readonly heldDestinations: number;
}

function DestinationSheet({ sheet, receipt, destination, heldDestinations }: Props): ReactNode {
  const share = useRef<CustomShare>(null);
  const facts = describeDestination(receipt, destination);
  return (
    <Sheet
      sheet={sheet}
      title={i18n.receipt.detail}
      buttons={
        <CustomButton
          title={i18n.share.share}
          iconSource={Icons.share}
          iconColor={Colors.white}
          backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
          onPress={() => share.current?.show()}
        />
      }
    >
      <ReceiptPanel receipt={receipt} facts={facts} isFrameless />
      <CustomShare
        ref={share}
        imageContent={() => (
          <View style={styles.picture}>
            <ReceiptPanel receipt={receipt} facts={facts} />
          </View>
        )}
        textContent={() => generateTextMessage(receipt, [destination], heldDestinations)}
      />
    </Sheet>
  );
}

/** Opens the receipt of one payment out of several. */
export const openDestination = (
  receipt: DigitalReceipt,
  destination: ReceiptDestination,
  heldDestinations: number,
): void => void openSheet(DestinationSheet, { receipt, destination, heldDestinations });

const styles = themedStyles(() => ({
  picture: { paddingTop: 15, backgroundColor: Colors.screenBackgroundColor },
}));
