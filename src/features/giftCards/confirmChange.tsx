import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { ConfirmButtons, CustomText, Icon, openSheet, Sheet, type SheetProps } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';

interface Props extends SheetProps<boolean> {
  readonly text: string;
  readonly confirm: string;
}

const ChangeSheet = ({ sheet, text, confirm }: Props): ReactNode => (
  <Sheet sheet={sheet} label={text} buttons={<ConfirmButtons sheet={sheet} binds title={confirm} />}>
    <View style={styles.content}>
      <Icon icon={Icons.infoBorder} size={25} color={CustomerColors.primaryShade} />
      <CustomText style={styles.text}>{text}</CustomText>
    </View>
  </Sheet>
);

/**
 * Asks the customer to confirm a change of a bought card, which may make the receiver's code invalid. Returns whether
 * he confirms.
 */
export const confirmChange = async (text: string, confirm = i18n.giftCard.confirm): Promise<boolean> =>
  (await openSheet(ChangeSheet, { text, confirm }).answer) ?? false;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10, paddingVertical: 10 },
  text: { textAlign: 'center' },
});
