import { memo } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, PanelContainer, Touchable } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { DepositedChequeRecord } from '#/network/apis/ChequeApi';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { themedStyles } from '#/ui/styles/themedStyles';
import { writeDay } from './depositedCheque';
import { StatusBadges } from './StatusBadges';

interface Props {
  readonly cheque: DepositedChequeRecord;
  readonly onPress: (cheque: DepositedChequeRecord) => void;
}

/** A row in the list of cheques that the customer has handed in to the bank for collection. */
export const DepositedChequeItem = memo(function DepositedChequeItem({ cheque, onPress }: Props) {
  const { amount, currency, sayadId, sheetDate } = cheque;
  return (
    <PanelContainer hasShadow paddingHorizontal={0} paddingVertical={0}>
      <Touchable onPress={() => onPress(cheque)} style={styles.cheque}>
        <View style={styles.header}>
          <View>
            <CustomText kind="note" quiet>
              {i18n.payCheque.chequeAmount}
            </CustomText>
            <CustomText kind="heading" number fontWeight="bold">
              {StringUtils.formatAmountWithCurrency(amount, currency)}
            </CustomText>
          </View>
          <StatusBadges cheque={cheque} />
        </View>
        {sayadId ? <RowDetailItemComponent title={i18n.payCheque.chequeNumber} text={sayadId} /> : null}
        {sheetDate ? (
          <RowDetailItemComponent
            title={i18n.payCheque.screens.preview.arrivalDate}
            text={writeDay(sheetDate)}
          />
        ) : null}
      </Touchable>
    </PanelContainer>
  );
});

const styles = themedStyles(() => ({
  cheque: { padding: 15 },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 10 },
}));
