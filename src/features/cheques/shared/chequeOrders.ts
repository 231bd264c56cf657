import { i18n } from '#/i18n';
import { Order } from '#/kit/ui';
import { AppConstants, ExceptionMessageResolver, Services, StringUtils } from '#/kit/utils';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { Transfer } from '#/models/Transfer';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import type { Command } from '#/network/Command';
import type { ServiceCallError } from '#/network/ServiceCallError';
import type { ChequeRecord } from './chequeRecord';
import { tellGiveBackRefusal } from './GiveBackRefusal';

const { INQUIRY } = AppConstants.CHEQUE;
const REFUSALS = 'exceptions.payCheque';

/** What the customer adds to what a cheque says. */
export interface ChequeAnswer {
  readonly description: string;
  /** Of whoever answers for a company. */
  readonly acceptorAgentNationalCode: string;
  readonly signers: readonly string[];
}

/** A cheque as the bank knows it now, in the light in which this customer asks. */
export async function inquireCheque(inquiryType: string, sayadId: string): Promise<ChequeRecord> {
  const { data } = await Services.getChequeInquiry<{ readonly data: ChequeRecord }>({ inquiryType, sayadId });
  const reason = Transfer.getInstance().getReasonTitleByCode(data.data.reasonCode)?.description;
  return { reason, ...data.data };
}

interface Telling {
  readonly title: string;
  readonly cheque: ChequeRecord;
  readonly inquiryType: string;
  readonly refusals?: (error: ServiceCallError) => string | undefined;
  readonly tellRefusal?: (error: ServiceCallError) => void;
}

/** Its receipt shows what the bank holds afterwards. */
const orderOf = (command: Command, { title, cheque, inquiryType, ...telling }: Telling): Order =>
  new Order(
    command.followedBy(() => inquireCheque(inquiryType, cheque.sayadId)),
    {
      refusals: REFUSALS,
      ...telling,
      receipt: (found) => ({
        title,
        receiptType: IntegratedReceiptTypes.OLD_CHEQUE,
        receiptInfo: { ...cheque, ...found },
      }),
    },
  );

/** Writes a cheque on paper. */
export function issueCheque(cheque: ChequeRecord): Order {
  const { sayadId, amount, dueDate, destinationIban, receivers, description, reasonCode } = cheque;
  const command = Apis.digitalCheque.issueCheque({
    sayadId,
    amount: Math.trunc(Number(StringUtils.removeCommasFromAmount(amount))),
    dueDate: `${dueDate}T00:00:00.000Z`,
    destinationIban: destinationIban || undefined,
    receivers,
    description,
    reasonCode,
  });
  const title = i18n.integratedReceipt.types.cheque.SUBMIT_NEW_DIGITAL_CHEQUE;
  return orderOf(command, { title, cheque, inquiryType: INQUIRY.INQUIRY_TYPE_REGISTER });
}

/** The receiver takes a cheque that was written for him, or doesn't. */
export function answerIssue(cheque: ChequeRecord, accept: boolean, answer: ChequeAnswer): Order {
  const command = Apis.digitalCheque.acceptOrRejectCheque({
    accept,
    description: answer.description,
    acceptorAgentNationalCode: answer.acceptorAgentNationalCode || undefined,
    sayadId: cheque.sayadId,
  });
  const { ACCEPT_ACTION, REJECT_ACTION } = i18n.integratedReceipt.types.cheque;
  const title = accept ? ACCEPT_ACTION : REJECT_ACTION;
  return orderOf(command, { title, cheque, inquiryType: INQUIRY.INQUIRY_TYPE_APPROVE_DENY });
}

function explainTransferRefusal(error: ServiceCallError): string | undefined {
  const texts = i18n.exceptions.payCheque;
  if (error.message === 'invalid_iban_error') return texts.invalid_iban_error_transfer;
  if (error.message === 'invalid_cheque_user_type_error' && User.getInstance().isCompany) {
    return texts.invalid_cheque_signer_type_error;
  }
  return ExceptionMessageResolver.getMessage(error, REFUSALS);
}

const readTerms = (
  { sayadId, description, reasonCode, ...cheque }: ChequeRecord,
  signers: readonly string[],
) => ({
  sayadId,
  description: description || undefined,
  reasonCode,
  destinationIban: cheque.destinationIban || undefined,
  payId: cheque.destinationPayId || undefined,
  signers: signers.length > 0 ? signers : undefined,
});

/** Passes a cheque on, or agrees to what another holder has begun. */
export function transferCheque(
  cheque: ChequeRecord,
  { signers }: ChequeAnswer,
  title = i18n.integratedReceipt.types.cheque.transfer,
): Order {
  const { receivers } = cheque;
  return orderOf(Apis.digitalCheque.transferCheque({ ...readTerms(cheque, signers), receivers }), {
    title,
    cheque,
    inquiryType: INQUIRY.INQUIRY_TYPE_TRANSFER,
    refusals: explainTransferRefusal,
  });
}

/** Stops a transfer that another holder has begun. */
export const rejectTransfer = (cheque: ChequeRecord, { signers }: ChequeAnswer): Order =>
  orderOf(Apis.digitalCheque.rejectChequeTransfer(readTerms(cheque, signers)), {
    title: i18n.integratedReceipt.types.cheque.REJECT_TRANSFER_ACTION,
    cheque,
    inquiryType: INQUIRY.INQUIRY_TYPE_TRANSFER,
    refusals: explainTransferRefusal,
  });

/** Gives a cheque back to whoever has written it, or keeps it although another holder wants that. */
export function giveBack(
  cheque: ChequeRecord,
  action: 'givebackCheque' | 'rejectChequeGiveback',
  { description, signers }: ChequeAnswer,
): Order {
  const { sayadId } = cheque;
  const command = Services.giveBackAcceptReject({
    action,
    sayadId,
    description,
    signers: signers.length > 0 ? signers.map((signerId) => ({ signerId })) : undefined,
  });
  const { chequeGiveBack, chequeRejectGiveBack } = i18n.payCheque;
  const title = action === 'givebackCheque' ? chequeGiveBack : chequeRejectGiveBack;
  return orderOf(command, {
    title,
    cheque,
    inquiryType: INQUIRY.INQUIRY_TYPE_GIVE_BACK,
    tellRefusal: (error) =>
      tellGiveBackRefusal({ title, sayadId, reason: ExceptionMessageResolver.getMessage(error, REFUSALS) }),
  });
}
