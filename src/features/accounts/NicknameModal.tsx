import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, CustomTextInput, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';

interface NicknameModalProps extends SheetProps<string> {
  readonly nickname?: string;
  readonly nicknameInfo: string;
}

const LONGEST = 20;

/** Asks for the customer's own name for a card or deposit. */
export function NicknameModal({ sheet, nickname = '', nicknameInfo }: NicknameModalProps): ReactNode {
  const [typed, setTyped] = useState(nickname);
  const title = i18n.accountInfoScreen.nickname;

  const confirm = (): void => {
    Keyboard.dismiss();
    sheet.close(typed.trim());
  };

  return (
    <Sheet
      sheet={sheet}
      title={title}
      buttons={
        <SheetButtons
          title={i18n.general.confirm}
          onPress={confirm}
          secondTitle={i18n.general.erase}
          secondIcon={Icons.cleaner}
          secondIconColor={CustomerColors.primary}
          onSecondPress={() => setTyped('')}
        />
      }
    >
      <CustomText style={styles.info}>{nicknameInfo}</CustomText>
      <CustomTextInput placeholder={title} value={typed} maxLength={LONGEST} onChangeText={setTyped} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  info: { marginBottom: 15, textAlign: 'center' },
});
