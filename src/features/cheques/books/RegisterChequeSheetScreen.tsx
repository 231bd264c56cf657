import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, ScreenView } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { Icons } from '#/theme/Icons';
import { ChequeUtilsNavigations } from '../shared/ChequeUtilsNavigations';
import { ChequeView } from '../shared/ChequeView';
import { InquiryTile } from '../shared/InquiryTile';

interface Props {
  /** Cheques written before the national registry existed have `status` instead of `chequeStatus`. */
  readonly inquiryChequeResult: ChequeRecord & { readonly status?: string };
}

/** Shows what the national registry knows about a cheque that the customer has written. */
export class RegisterChequeSheetScreen extends BaseScreen<Props> {
  override render(): ReactNode {
    const { status, chequeStatus = status, ...cheque } = this.props.inquiryChequeResult;
    return (
      <ScreenView
        title={i18n.cheque.showChequeDetail}
        paddingHorizontal={0}
        footerButtons={[{ text: i18n.general.back, style: 'secondary', onPress: () => this.navigationPop() }]}
      >
        <ScrollView contentContainerStyle={styles.content}>
          <ChequeView cheque={{ ...cheque, chequeStatus }} />
          <View style={styles.inquiries}>
            <InquiryTile
              icon={Icons.link.nested.outline}
              title={i18n.payCheque.mainMenuItems.TransfersChain.title}
              onPress={() => void ChequeUtilsNavigations.showChequeTransfersChain(cheque.sayadId)}
            />
          </View>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingTop: 5 },
  inquiries: { flexDirection: 'row', paddingHorizontal: 15, paddingBottom: 15 },
});
