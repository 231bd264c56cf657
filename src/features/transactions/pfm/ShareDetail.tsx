import { createRef, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseComponent, CustomShare, CustomText } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { CategoryTransaction } from '#/network/services/reportServices';
import { Colors } from '#/theme/Colors';
import { CustomerImages } from '#/theme/CustomerImages';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName } from '#/utils/text/cleanup';
import { generateTextMessage, purposeOf } from './CategoryTransaction';
import { TransactionFacts } from './TransactionFacts';

interface Shared {
  readonly transaction: CategoryTransaction;
  readonly currency?: string;
}

const TransactionPicture = ({ transaction, currency }: Shared): ReactNode => (
  <View style={styles.paper}>
    <Image source={CustomerImages.textLessLogo} resizeMode="contain" style={styles.logo} />
    <CustomText fontWeight="bold" style={styles.heading}>
      {purposeOf(transaction).replace(/^./, (letter) => letter.toUpperCase())}
    </CustomText>
    <TransactionFacts transaction={transaction} currency={currency} />
    {transaction.description ? (
      <CustomText>
        {`${i18n.receipt.description}: ${StringUtils.maskPansOnString(cleanName(transaction.description))}`}
      </CustomText>
    ) : null}
  </View>
);

/** Lets the customer share a transaction as a picture or a text. */
export class ShareDetail extends BaseComponent {
  private readonly menu = createRef<CustomShare>();
  private shared?: Shared;

  onShareClick = (shared: Shared): void => {
    this.shared = shared;
    this.menu.current?.show();
  };

  override render(): ReactNode {
    return (
      <CustomShare
        ref={this.menu}
        imageContent={() => this.shared && <TransactionPicture {...this.shared} />}
        textContent={() =>
          this.shared ? generateTextMessage(this.shared.transaction, this.shared.currency) : ''
        }
      />
    );
  }
}

const styles = themedStyles(() => ({
  paper: { gap: 15, padding: 20, backgroundColor: Colors.panelBackgroundColor },
  logo: { width: 40, height: 40, alignSelf: 'center' },
  heading: { fontSize: 17, lineHeight: 28, textAlign: 'center' },
}));
