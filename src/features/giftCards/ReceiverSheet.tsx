import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import {
  CustomText,
  CustomTextInput,
  openSheet,
  publish,
  Sheet,
  SheetButtons,
  type SheetProps,
  showError,
  showFailure,
  showWarning,
  useDraft,
} from '#/kit/ui';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { sessionRecovery } from '#/network/SessionRecovery';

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

/** The new login has closed the sheet, and the receiver is still the former one. */
async function tellOfExpiry(): Promise<void> {
  const { cif } = User.getInstance();
  await sessionRecovery.whenOver();
  if (User.getInstance().cif === cif) showWarning(i18n.paymentScreen.notCarriedOut);
}

function ReceiverSheet({
  sheet,
  pan,
  isValid,
  title,
  description,
}: Options & SheetProps<NewReceiver>): ReactNode {
  const [phoneNumber, setPhoneNumber] = useDraft(`receiver of ${pan}`, '');
  const [isSaving, setSaving] = useState(false);
  const { givenMobileNumber, confirm, mobileNumberInvalid } = i18n.giftCard;

  const save = async (): Promise<void> => {
    if (!isValid(phoneNumber)) {
      showError(i18n.general.error, mobileNumberInvalid);
      return;
    }
    Keyboard.dismiss();
    setSaving(true);
    try {
      const { data } = await Apis.giftCard.generateNewToken({ pan, mobileNumber: phoneNumber });
      publish([AppConstants.OBSERVER_TOPICS.UPDATE_GIFT_CARD_MOBILE_NUMBER]);
      sheet.close({ phoneNumber, token: data.token, tokenExpirationDate: data.tokenExpireDate });
    } catch (error) {
      if (sheet.isOpen) showFailure(error);
      else void tellOfExpiry();
    } finally {
      setSaving(false);
    }
  };

  return (
    <Sheet
      sheet={sheet}
      title={title}
      label={title ?? givenMobileNumber}
      loading={isSaving}
      // Whoever left now wouldn't see that the old code is worth nothing any more.
      draggable={!isSaving}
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
  description: { fontSize: 14, lineHeight: 24, textAlign: 'center' },
});
