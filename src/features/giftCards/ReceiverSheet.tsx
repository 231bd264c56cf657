import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import {
  CustomText,
  CustomTextInput,
  openSheet,
  Order,
  publish,
  Sheet,
  SheetButtons,
  type SheetProps,
  showMistake,
  useDraft,
  useSheetLock,
} from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { tellOfDoubt } from '#/security/payment/doubt';

interface Options {
  readonly pan: string;
  readonly isValid: (number: string) => boolean;
  readonly title?: string;
  readonly description?: string;
}

interface NewReceiver {
  readonly phoneNumber: string;
  readonly token?: string;
  readonly tokenExpirationDate?: number;
}

function ReceiverSheet({
  sheet,
  pan,
  isValid,
  title,
  description,
}: Options & SheetProps<NewReceiver>): ReactNode {
  const [phoneNumber, setPhoneNumber] = useDraft(`receiver of ${pan}`, '');
  const { isLocked, carryOut } = useSheetLock(sheet, { stays: true });
  const { givenMobileNumber, confirm, mobileNumberInvalid } = i18n.giftCard;

  const save = async (): Promise<void> => {
    if (!isValid(phoneNumber)) {
      showMistake(mobileNumberInvalid);
      return;
    }
    Keyboard.dismiss();
    const tellOthers = () => publish([AppConstants.OBSERVER_TOPICS.UPDATE_GIFT_CARD_MOBILE_NUMBER]);
    await carryOut(
      () =>
        new Order(Apis.giftCard.generateNewToken({ pan, mobileNumber: phoneNumber }), {
          onDone({ token, tokenExpireDate }) {
            tellOthers();
            sheet.close({ phoneNumber, token, tokenExpirationDate: tokenExpireDate });
          },
          onUnknown() {
            sheet.dismiss();
            tellOthers();
            tellOfDoubt({ text: i18n.login.unknownIfChanged });
          },
        }),
    );
  };

  return (
    <Sheet
      sheet={sheet}
      title={title}
      label={title ?? givenMobileNumber}
      loading={isLocked}
      // Whoever left now wouldn't see that the old code is worth nothing any more.
      draggable={!isLocked}
      buttons={<SheetButtons title={confirm} onPress={() => void save()} />}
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

/** Gives a bought card to another phone; nothing when the customer thinks better of it. */
export const changeReceiver = (options: Options): Promise<NewReceiver | undefined> =>
  openSheet(ReceiverSheet, options).answer;

const styles = StyleSheet.create({
  fields: { gap: 15 },
  description: { textAlign: 'center' },
});
