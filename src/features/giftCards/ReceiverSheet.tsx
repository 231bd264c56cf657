import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  CustomText,
  CustomTextInput,
  openSheet,
  publish,
  Sheet,
  SheetButtons,
  type SheetProps,
  showMistake,
  useDraft,
  useSheetLock,
} from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import type { Whereabouts } from '#/security/payment/Order';
import { orderNewReceiver } from './changes';

interface Options {
  readonly pan: string;
  readonly isValid: (number: string) => boolean;
  /** The screen whose list contains the card. */
  readonly list: Whereabouts;
  readonly title?: string;
  readonly description?: string;
}

interface Listener {
  readonly onDone: (receiver: NewReceiver) => void;
  readonly onOrder: (order: Promise<void>) => void;
}

interface NewReceiver {
  readonly phoneNumber: string;
  /**
   * The card's new activation code. Missing if the response got lost and the bank has only confirmed the change; a new
   * code is then needed.
   */
  readonly token?: string;
  readonly tokenExpirationDate?: number;
}

function ReceiverSheet({
  sheet,
  pan,
  isValid,
  list,
  title,
  description,
  onDone,
  onOrder,
}: Options & SheetProps & Listener): ReactNode {
  const [phoneNumber, setPhoneNumber] = useDraft(`receiver of ${pan}`, '');
  const { isLocked, carryOut } = useSheetLock(sheet);
  const { givenMobileNumber, confirm, mobileNumberInvalid } = i18n.giftCard;

  const save = (): void => {
    if (!isValid(phoneNumber)) {
      showMistake(mobileNumberInvalid);
      return;
    }
    const order = carryOut(() =>
      orderNewReceiver({
        pan,
        mobileNumber: phoneNumber,
        list,
        onDone: ({ token, tokenExpireDate }) => {
          publish([AppConstants.OBSERVER_TOPICS.UPDATE_GIFT_CARD_MOBILE_NUMBER]);
          onDone({ phoneNumber, token, tokenExpirationDate: tokenExpireDate });
        },
      }),
    );
    onOrder(order);
  };

  return (
    <Sheet
      sheet={sheet}
      title={title}
      label={title ?? givenMobileNumber}
      loading={isLocked}
      buttons={<SheetButtons title={confirm} onPress={save} />}
    >
      <View style={styles.fields}>
        {description && <CustomText style={styles.description}>{description}</CustomText>}
        <CustomTextInput
          value={phoneNumber}
          onChangeText={setPhoneNumber}
          placeholder={givenMobileNumber}
          required
          type={AppConstants.textInputTypes.PHONE}
          keyboardType="numeric"
          number
          maxLength={11}
          clearButton
          onClearButtonPress={() => setPhoneNumber('')}
        />
      </View>
    </Sheet>
  );
}

/** Lets the customer send a bought card to another phone; `undefined` if he cancels. */
export const changeReceiver = (options: Options): Promise<NewReceiver | undefined> =>
  new Promise((onDone) => {
    let orders: Promise<unknown> = Promise.resolve();
    const onOrder = (order: Promise<void>) => void (orders = Promise.all([orders, order]));
    const sheet = openSheet(ReceiverSheet, { ...options, onDone, onOrder });
    // A new login may close the sheet during the request, so wait for the bank's answer.
    void sheet.gone.then(() => orders).then(() => onDone(undefined));
  });

const styles = StyleSheet.create({
  fields: { gap: 15 },
  description: { textAlign: 'center' },
});
