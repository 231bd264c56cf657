import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomText, Icon, Sheet, type SheetProps } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { RadioList } from '#/ui/inputs/RadioList';
import { themedStyles } from '#/ui/styles/themedStyles';
import { readable } from './ShareData';
import { type AccountNumberKind, accountQrPayload, type QrItem } from './accountQrPayload';
import { QRCodeGenerator } from './QRCodeGenerator';

interface ShareQRCodeProps extends SheetProps {
  /**
   * The numbers to choose from. The first one is shown until the customer has chosen another kind, here or for another
   * account.
   */
  readonly qrItems: readonly QrItem[];
}

/** The kind that the customer has chosen last. It is kept for his other accounts too. */
let chosen: AccountNumberKind | undefined;

const nameOf = (section: object, type: AccountNumberKind): string => textOf(section, type.toUpperCase());

/** Shows an account's number as a QR code for the payer. */
export function ShareQRCode({ sheet, qrItems }: ShareQRCodeProps): ReactNode {
  const numbers = qrItems.filter(({ value }) => value);
  const [shown, setShown] = useState(numbers.find(({ type }) => type === chosen) ?? numbers[0]);
  if (!shown) return null;
  const choose = (item: QrItem): void => {
    chosen = item.type;
    setShown(item);
  };
  const kind = nameOf(i18n.receipt.destinations.type, shown.type);
  return (
    <Sheet sheet={sheet} title={i18n.share.qrcode} padding={10}>
      <View style={styles.info}>
        <Icon icon={Icons.infoBorder} size={20} color={Colors.textDark} />
        <CustomText kind="note" style={styles.infoText}>
          {StringUtils.replacePlaceholders(i18n.share.shareQRInfo, kind)}
        </CustomText>
      </View>
      <QRCodeGenerator tobeEncodedValue={accountQrPayload(shown)} />
      {numbers.map((item) => (
        <RadioList
          key={item.type}
          item={item.type}
          title={nameOf(i18n.contact.contactInfoType, item.type)}
          subTitle={readable(item)}
          selected={item === shown}
          onItemPress={() => choose(item)}
        />
      ))}
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 15,
    borderRadius: 10,
    backgroundColor: Colors.panelType.info,
  },
  infoText: { flex: 1 },
}));
