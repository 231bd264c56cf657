import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, LinkButton } from '#/kit/ui';
import { ComponentNames, PermissionUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';

/** Whether this customer may order cheque books. */
export const canOrderBook = (): boolean =>
  PermissionUtils.componentCanBeDisplayed(ComponentNames.newChequeRequest);

/** Shown to a customer without a paper cheque book, with a button to order the first one. */
export const EmptyChequeBook = ({ onNewPress }: { readonly onNewPress: () => void }): ReactNode => (
  <View style={styles.column}>
    <CustomText style={styles.text}>{i18n.payCheque.noChequeBok}</CustomText>
    {canOrderBook() && (
      <LinkButton icon={Icons.generalMedium.plus} title={i18n.cheque.addNewBookSheet} onPress={onNewPress} />
    )}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 15 },
  text: { textAlign: 'center' },
});
