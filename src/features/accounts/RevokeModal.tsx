import { type ReactNode, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { Animation, CustomText, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { CardUtils, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { Images } from '#/theme/Images';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';

interface RevokeModalProps extends SheetProps {
  readonly cardItem: CardRecord;
  /** Blocks the card; tells whether it worked. */
  readonly onRevokeCard: (card: CardRecord) => Promise<boolean>;
}

/** Asks before a card is blocked for good, and offers a new one afterwards. */
export function RevokeModal({ sheet, cardItem, onRevokeCard }: RevokeModalProps): ReactNode {
  const [step, setStep] = useState<'question' | 'busy' | 'revoked'>('question');

  const revoke = async (): Promise<void> => {
    setStep('busy');
    const isRevoked = await onRevokeCard(cardItem);
    setStep(isRevoked ? 'revoked' : 'question');
    if (isRevoked && !CardUtils.isCardReplicationAllowed(cardItem)) sheet.close();
  };

  const requestReplacement = (): void => {
    sheet.close();
    void CardUtils.checkCardReplicationStatusAndNavigateToScreen(cardItem);
  };

  const { registerCardReplicationRequest, revokeCardTitle } = i18n.accountInfoScreen;
  return (
    <Sheet
      sheet={sheet}
      title={revokeCardTitle}
      draggable={false}
      loading={step === 'busy'}
      buttons={
        step === 'revoked' ? (
          <SheetButtons title={registerCardReplicationRequest} onPress={requestReplacement} />
        ) : (
          <SheetButtons
            title={revokeCardTitle}
            onPress={() => void revoke()}
            isDanger
            secondTitle={i18n.general.cancel}
            onSecondPress={sheet.dismiss}
          />
        )
      }
    >
      {step === 'revoked' ? <Revoked card={cardItem} /> : <Question card={cardItem} />}
    </Sheet>
  );
}

function Question({ card }: { readonly card: CardRecord }): ReactNode {
  const { revokeCardQuestion, revokeCardHelpText } = i18n.accountInfoScreen;
  return (
    <>
      <Image source={Images.modalImages.hotCard} resizeMode="contain" style={styles.picture} />
      <CustomText number fontWeight="bold" style={[styles.line, styles.pan]}>
        {StringUtils.formatCardNumber(card.pan)}
      </CustomText>
      {!CardUtils.isCardReplicationAllowed(card) && (
        <CustomText style={styles.line}>{revokeCardHelpText}</CustomText>
      )}
      <CustomText style={styles.line}>{revokeCardQuestion}</CustomText>
    </>
  );
}

function Revoked({ card }: { readonly card: CardRecord }): ReactNode {
  const { cardRevoked, cardReplicateSuggestion } = i18n.accountInfoScreen;
  return (
    <>
      <Animation source={AnimationsLottie.success} loop={false} style={styles.sign} />
      <CustomText fontWeight="bold" style={styles.line}>
        {cardRevoked}
      </CustomText>
      <CustomText number style={styles.line}>
        {StringUtils.formatCardNumber(card.pan)}
      </CustomText>
      <CustomText style={styles.line}>{cardReplicateSuggestion}</CustomText>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: 100, height: 100, alignSelf: 'center', marginBottom: 15 },
  sign: { width: 75, height: 75, alignSelf: 'center', marginBottom: 15 },
  line: { marginBottom: 10, textAlign: 'center' },
  pan: { fontSize: 16 },
});
