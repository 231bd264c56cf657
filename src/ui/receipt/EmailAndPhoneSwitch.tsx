import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { type ReceiptContact, readReceiptContact } from '#/utils/bills/receiptContact';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Touchable } from '../basics/Touchable';
import { BrandSwitch } from '../inputs/BrandSwitch';
import { themedStyles } from '../styles/themedStyles';
import { editReceiptContact } from './EmailAndPhoneModal';

const isAnywhere = ({ email, phone }: ReceiptContact): boolean => Boolean(email || phone);

/**
 * A switch with which the customer has the receipt of his payment sent to him. The screen calls `getValues` when he
 * pays.
 */
export class EmailAndPhoneSwitch extends Component<object, { readonly contact?: ReceiptContact }> {
  override state: { readonly contact?: ReceiptContact } = {};

  isActive = (): boolean => this.state.contact !== undefined;

  getValues = (): ReceiptContact => this.state.contact ?? {};

  private readonly change = (isOn: boolean): void => {
    if (isOn) void this.turnOn();
    else this.setState({ contact: undefined });
  };

  private async turnOn(): Promise<void> {
    const contact = await readReceiptContact();
    if (isAnywhere(contact)) this.setState({ contact });
    else editReceiptContact(contact);
  }

  private readonly edit = async (): Promise<void> => {
    await editReceiptContact(await readReceiptContact()).answer;
    if (!this.isActive()) return;
    // The customer may have corrected his address. The receipt of this payment must go there too.
    const contact = await readReceiptContact();
    this.setState({ contact: isAnywhere(contact) ? contact : undefined });
  };

  override render(): ReactNode {
    const { sendReceiptText, contactInfo } = i18n.billPaymentScreen;
    return (
      <View style={styles.row}>
        <BrandSwitch
          value={this.isActive()}
          onValueChange={this.change}
          accessibilityLabel={sendReceiptText}
        />
        <CustomText kind="note" style={styles.label}>
          {sendReceiptText}
        </CustomText>
        <Touchable accessibilityLabel={contactInfo} hitSlop={12} onPress={() => void this.edit()}>
          <Icon icon={Icons.settingUsed} size={20} color={CustomerColors.primary} />
        </Touchable>
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 5 },
  label: { flex: 1 },
}));
