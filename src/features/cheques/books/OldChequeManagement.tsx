import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, ListRowContainer, PagedList, ScreenView } from '#/kit/ui';
import { AccountUtils, DepositUtils, StringUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { lineSize } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { loadDeposits } from './chequeBook';
import { ListHeading } from './ListHeading';

/** The customer chooses one of his deposits, to see the cheques that he has handed in for collection into it. */
export class OldChequeManagement extends BaseScreen {
  override componentDidMount(): void {
    AccountUtils.observe(this);
  }

  private readonly openDeposit = (depositNumber: string): void =>
    this.navigateTo({
      screenName: ScreensName.cheque.transferredSheetsToDeposit,
      title: i18n.cheque.receivingCheque,
      passProps: { depositNumber },
    });

  private readonly renderDeposit = ({
    depositNumber,
    balance,
    balanceCurrency,
  }: DepositRecord): ReactNode => {
    const title = `${i18n.cheque.depositNumber}: ${Constants.LTR_CHAR}${depositNumber}`;
    return (
      <View style={styles.row}>
        <ListRowContainer onPress={() => this.openDeposit(depositNumber)}>
          <CustomText number fontWeight="bold" style={{ fontSize: lineSize(title, 14) }}>
            {title}
          </CustomText>
          {balance !== undefined && (
            <CustomText kind="note" quiet>
              {`${i18n.paymentScreen.balance}: `}
              <CustomText number fontWeight="bold" style={styles.balance}>
                {StringUtils.formatAmountWithCurrency(balance, balanceCurrency)}
              </CustomText>
            </CustomText>
          )}
        </ListRowContainer>
      </View>
    );
  };

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0}>
        <PagedList
          load={async () => ({ items: await loadDeposits() })}
          keyOf={({ depositNumber }) => depositNumber}
          header={
            DepositUtils.getDepositsFromCache().data.length > 0 && (
              <ListHeading icon={Icons.menuIcons.deposit.V1} title={i18n.cheque.selectDepositForChequeBook} />
            )
          }
          renderItem={this.renderDeposit}
          emptyMessage={i18n.exceptions.entity_not_found_error}
          emptyImage={Images.emptyLists.transactionListEmpty}
          emptyButton={null}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  row: { marginHorizontal: Constants.viewPadding },
  balance: { color: Tones.rightText },
}));
