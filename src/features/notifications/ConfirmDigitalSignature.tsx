import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomText, Order, Sheet, SheetButtons, type SheetProps, useSheetLock } from '#/kit/ui';
import { DateUtils, DigitalSigningUtils, Services, SessionManager, StringUtils } from '#/kit/utils';
import { SignServiceNames } from '#/security/SignServiceNames';
import { showError, showInfo, showSuccess } from '#/ui/overlays/notices';
import { ViewUtils } from '#/ui/receipt/ViewUtils';

interface Props extends SheetProps {
  /** The message's data: texts, some of which may be missing. */
  readonly request: Readonly<Record<string, unknown>>;
}

const OWNER_LENGTH = 25;
const { sendPushResponse: serviceName } = SignServiceNames;

const read = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

const readTime = (value: unknown): string =>
  DateUtils.toLocaleDate(
    /^\d+$/.test(read(value)) ? Number(value) : read(value),
    DateUtils.Formats.fullDate5,
  );

/** Nothing when the customer has been told what keeps him from signing. */
async function sign(rawData: string, leave: () => void): Promise<string | undefined> {
  let canSign = false;
  const canEnrol = SessionManager.isLogin();
  await DigitalSigningUtils.checkDigitalSigningCertificate({
    serviceName,
    handleEnrollModal: canEnrol,
    onExist: () => (canSign = true),
    onNotExist: () => (canEnrol ? leave() : showError(i18n.digitalSigning.errors.noCertificate)),
  });
  return canSign ? DigitalSigningUtils.sign({ serviceName, rawData }).catch(() => undefined) : undefined;
}

/** The bank asks the customer to agree with his signature to what is done in another channel. */
export function ConfirmDigitalSignature({ sheet, request }: Props): ReactNode {
  const { isLocked, carryOut } = useSheetLock(sheet);
  const { digitalSignatureConfirm: texts, general } = i18n;
  const transactionId = read(request.transactionId);

  const accept = () =>
    carryOut(async () => {
      const signature = await sign(read(request.rawData), sheet.dismiss);
      if (!signature) return undefined;
      return new Order(Services.confirmDigitalSignature({ transactionId, signature, status: 'ACCEPTED' }), {
        onDone: () => showSuccess(texts.transactionSuccess),
      });
    });
  const refuse = () =>
    carryOut(
      () =>
        new Order(Services.confirmDigitalSignature({ transactionId, status: 'REJECTED' }), {
          onDone: () => showInfo(texts.transactionCanceled),
        }),
    );

  const amount = read(request.amount);
  const summarize = (name: unknown) => StringUtils.summarizeText(read(name), OWNER_LENGTH);
  const rows = [
    { label: texts.destination, value: read(request.destination) },
    { label: texts.destinationOwner, value: summarize(request.destinationOwner) },
    { label: texts.source, value: read(request.source) },
    { label: texts.sourceOwner, value: summarize(request.sourceOwner) },
    { label: texts.operationType, value: textOf(texts.serviceType, read(request.type)) },
    { label: texts.date, value: readTime(request.date) },
  ];
  return (
    <Sheet
      sheet={sheet}
      title={texts.confirmDigitalSignatureTitle}
      loading={isLocked}
      draggable={!isLocked}
      buttons={
        <SheetButtons
          title={general.acceptRequestAndSign}
          onPress={() => void accept()}
          secondTitle={general.denyRequest}
          onSecondPress={() => void refuse()}
        />
      }
    >
      {amount !== '' && amount !== '0' && (
        <CustomText fontWeight="bold" accessibilityLabel={texts.amount} style={styles.amount}>
          {StringUtils.separateNumberWithCommas(amount)}
          <CustomText style={styles.currency}>{` ${StringUtils.getCurrencyName()}`}</CustomText>
        </CustomText>
      )}
      {ViewUtils.getSection(rows.map((row) => row.value !== '' && row))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  amount: { fontSize: 28, lineHeight: 44, textAlign: 'center' },
  currency: { fontSize: 16 },
});
