import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, PanelContainer, TermsText } from '#/kit/ui';
import { reachByKeys } from '#/platform/reachByKeys';

/** The terms that the customer must accept before he continues. */
export const AgreementView = ({ text }: { readonly text: string }): ReactNode => (
  <ScrollView ref={reachByKeys}>
    <PanelContainer hasShadow>
      <CustomText kind="heading" role="heading" fontWeight="bold" style={styles.title}>
        {i18n.giftCard.chargeGiftCard.agreement.title}
      </CustomText>
      <TermsText text={text} />
    </PanelContainer>
  </ScrollView>
);

const styles = StyleSheet.create({
  title: { marginBottom: 10 },
});
