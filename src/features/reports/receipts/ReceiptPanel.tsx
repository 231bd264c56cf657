import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, FactList, IconBox, PanelContainer } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { DigitalReceipt } from '#/network/services/reportServices';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { Facts } from '#/ui/facts/facts';
import { formatTime, resolveHintMessage } from './receiptFacts';
import { serviceIcon } from './serviceIcon';

interface Props {
  readonly receipt: DigitalReceipt;
  readonly facts: Facts;
  /** Draws no panel around the content, for use in a sheet. */
  readonly isFrameless?: boolean;
}

/** A receipt's content: the service, the time and the details. */
export function ReceiptPanel({ receipt, facts, isFrameless = false }: Props): ReactNode {
  const hint = resolveHintMessage(receipt);
  const content = (
    <>
      <View style={styles.header}>
        <IconBox icon={serviceIcon(receipt.serviceId)} />
        <View style={styles.titles}>
          <CustomText kind="heading" fontWeight="bold">
            {StringUtils.replacePlaceholders(i18n.receipt.receipt, receipt.serviceTitle)}
          </CustomText>
          <CustomText kind="note" quiet>
            {formatTime(receipt.operationDate)}
          </CustomText>
        </View>
      </View>
      {hint !== undefined && (
        <CustomText kind="note" style={styles.hint}>
          {hint}
        </CustomText>
      )}
      <FactList facts={facts} isSpacious />
    </>
  );
  return isFrameless ? content : <PanelContainer hasShadow>{content}</PanelContainer>;
}

const styles = themedStyles(() => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 15 },
  titles: { flex: 1 },
  hint: {
    marginBottom: 15,
    padding: 10,
    borderRadius: 10,
    backgroundColor: Colors.screenBackgroundColor,
    overflow: 'hidden',
  },
}));
