import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { ComponentNames, PermissionUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { ChequeUtilsNavigations } from './ChequeUtilsNavigations';
import { InquiryTile } from './InquiryTile';

/** Buttons that open the cheque's former holders, and the credit of those who wrote it. */
export function IssuerDescription({ sayadId }: { readonly sayadId: string }): ReactNode {
  const hasChain = PermissionUtils.componentCanBeDisplayed(ComponentNames.inquiryTransfersChain);
  const hasCredit = PermissionUtils.componentCanBeDisplayed(ComponentNames.inquirySignerCredit);
  if (!hasChain && !hasCredit) return null;
  return (
    <View style={styles.inquiries}>
      {hasChain && (
        <InquiryTile
          icon={Icons.link.nested.outline}
          title={i18n.payCheque.mainMenuItems.TransfersChain.title}
          onPress={() => void ChequeUtilsNavigations.showChequeTransfersChain(sayadId)}
        />
      )}
      {hasCredit && (
        <InquiryTile
          icon={Icons.cheque.chequeRegister}
          title={i18n.cheque.chequeCreditInquiry}
          onPress={() => void ChequeUtilsNavigations.getChequeOwnerStatusAndGoToPage(sayadId)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  inquiries: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 15, paddingBottom: 15 },
});
