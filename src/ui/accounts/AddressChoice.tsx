import { Component, createRef, type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { localizeNumbers } from '#/utils/text/digits';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { RadioGroup } from '../inputs/RadioGroup';
import { themedStyles } from '../styles/themedStyles';
import { askAddress, type PostalAddress } from './CardNewAddressModal';

/** Where the customer wants to have his card: an address that the bank knows, or one that he has typed. */
export interface DeliveryAddress {
  /** The whole address. */
  readonly title: string;
  readonly value: string;
  readonly postalCode: string;
  readonly typed?: PostalAddress;
}

interface AddressChoiceProps {
  readonly hint: string;
  /** Those that the bank knows, the first of them chosen. Read once. */
  readonly known: readonly DeliveryAddress[];
  /** Of the sheet in which he types another one. */
  readonly sheetTitle?: string;
  readonly showsPostalCode?: boolean;
  /** Stands in place of the list while there is none. */
  readonly vacancy?: ReactNode;
}

interface State {
  readonly addresses: readonly DeliveryAddress[];
  readonly chosen?: DeliveryAddress;
}

const comma = (): string => (GeneralUtils.isRtl() ? '، ' : ', ');

/** Asks where a card is sent to. */
export class AddressChoice extends Component<AddressChoiceProps, State> {
  override state: State = { addresses: this.props.known, chosen: this.props.known[0] };
  private readonly group = createRef<RadioGroup>();
  private typedSoFar = 0;

  getValue = (): DeliveryAddress | undefined => this.state.chosen;

  private readonly choose = (value: string): void =>
    this.setState(({ addresses }) => ({ chosen: addresses.find((address) => address.value === value) }));

  /** Puts a typed address in the place of an earlier one, or last. */
  private keep(typed: PostalAddress, value = `typed ${++this.typedSoFar}`): void {
    const { province, city, address, postalCode } = typed;
    const title = [province.title, city.title, address].join(comma());
    const kept: DeliveryAddress = { title, value, postalCode, typed };
    this.setState(
      ({ addresses }) => ({
        addresses: addresses.some((known) => known.value === value)
          ? addresses.map((known) => (known.value === value ? kept : known))
          : [...addresses, kept],
        chosen: kept,
      }),
      () => this.group.current?.setValue(value),
    );
  }

  private readonly edit = async (known?: DeliveryAddress): Promise<void> => {
    const typed = await askAddress({ title: this.props.sheetTitle, known: known?.typed });
    if (typed) this.keep(typed, known?.value);
  };

  private describe({ title, postalCode }: DeliveryAddress): string {
    if (!this.props.showsPostalCode) return title;
    // Addresses are written in the bank's language, whatever the app speaks.
    return `\u2068${title}\u2069${comma()}${i18n.accountInfoScreen.postalCode}: ${localizeNumbers(postalCode)}`;
  }

  override render(): ReactNode {
    const { hint, vacancy } = this.props;
    const { addresses, chosen } = this.state;
    return (
      <>
        {addresses.length > 0 ? (
          <>
            <CustomText fontWeight="bold" style={styles.hint}>
              {hint}
            </CustomText>
            <RadioGroup
              ref={this.group}
              label={hint}
              orientation="vertical"
              options={addresses.map((address) => ({
                title: this.describe(address),
                value: address.value,
                onEditPress: address.typed && (() => void this.edit(address)),
              }))}
              defaultSelectedValue={chosen?.value}
              selectedColor={Colors.succeedTextColor2}
              onSelectionChange={this.choose}
            />
          </>
        ) : (
          vacancy
        )}
        <Pressable
          accessibilityRole="button"
          onPress={() => void this.edit()}
          style={({ pressed }) => [styles.add, pressed && styles.pressed]}
        >
          <Icon icon={Icons.generalMedium.plus} size={20} color={CustomerColors.primaryShade} />
          <CustomText style={styles.addText}>{i18n.accountInfoScreen.newAddress}</CustomText>
        </Pressable>
      </>
    );
  }
}

const styles = themedStyles(() => ({
  hint: { marginBottom: 5, fontSize: 14, lineHeight: 24 },
  add: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginTop: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CustomerColors.primaryShade,
    borderRadius: 10,
  },
  pressed: { opacity: 0.6 },
  addText: { fontSize: 14, lineHeight: 24, color: CustomerColors.primaryShade },
}));
