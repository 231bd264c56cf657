/*
 * Builds example requests for irreversible bank operations and gets the bank into the state each
 * one needs. State lives in module-level variables such as previewed, step, ticketNumber and
 * signed: prepare fills them with fresh answers from the bank, and the functions in OPERATIONS
 * read them only when called. For a path in OPERATIONS, await prepare first and then call its
 * function for the Command. ON_THE_ROAD has its own pair: prove replaces the login with an
 * identity check, and write then builds the Command. Because the variables are shared, two
 * preparations that run at once would overwrite each other's values.
 */
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import type { TransferParams } from '#/models/TransferParams';
import { Apis } from '#/network/Apis';
import { type Command } from '#/network/Command';
import type { FirstPinService } from '#/network/apis/CardApi';
import { Services } from '#/network/Services';
import type { StepAnswer } from '#/network/services/processServices';
import { session } from '#/network/session';
import { DateUtils } from '#/utils/dates/DateUtils';
import { trackIdGenerator } from '#/utils/text/serverTexts';
import { TransferUtils } from '#/utils/transfer/TransferUtils';
import { type ConnectedApp } from '../../../../demo-bank/connectApp';
import { PASSWORD } from '../../../../demo-bank/castOfCustomers';
import { signAs } from '../../../../demo-bank/testSignature';

/* All operations of the bank that can't be undone, by their path, each with an example. `faults.test.ts` tests them. */

const DAILY = '120-800-4530217-1';
/**
 * Source of the transfers from a deposit, and also the destination of the card-to-deposit
 * transfer, so its preview and its payment must both use it.
 */
export const SAVINGS = '120-810-4530217-1';
/**
 * The loan preview and the loan payments name the same loan; the reference code in repayment comes
 * from a preview of this one.
 */
const LOAN = '131.620.7718204.1';
/**
 * Previews and payments share this figure, so that a reference code is used for the sum it was
 * given for. Some requests take it as text, hence String(amount), which gives '1000000'.
 */
const amount = 1_000_000;
/**
 * Default payment details for transferFromSavings. An entry that needs another amount or a
 * reference code spreads this object and replaces or adds that one field.
 */
const fromSavings = {
  paymentSource: 'DEPOSIT',
  depositNumber: SAVINGS,
  amount,
  reason: { code: 'RENT', description: 'Rent' },
} as const;
const HOME_ADDRESS = { address: '8 Niloofar Alley - Tehran', postalCode: '1966733421' };
/**
 * Registering an amount and removing it act on this same sheet. Blocking borrows only the deposit
 * number and names another sheet, '00002'.
 */
const NOTED_SHEET = { depositNumber: '131-100-7718204-1', sheetSerialNumber: '00030', owner: '' };
/** An account and a card at other banks. */
const IBAN = 'IR240170000000010482300117';
/**
 * Destination of card transfers. The preview and the payment must agree on it, as with the amount.
 */
export const PAN = '6037997512345678';
const BILLS = [
  { billId: '7748317400122', payId: '864000159' },
  { billId: '2310448200136', payId: '921500937' },
];
/**
 * Terms common to both ways of buying a gift card; each entry adds only the deposit or the card
 * that pays.
 */
const GIFT = {
  chargeAmount: amount,
  currency: 'IRR',
  imageId: 'yalda',
  receiverMobile: '09121234567',
} as const;
/**
 * Spread into the issue, transfer and draft requests for cheques. A change here also changes what
 * signCheque has signed, through DRAFT.
 */
const CHEQUE_TERMS = {
  receivers: [{ personalityType: 'ACTUAL', nationalId: '0499370899' }],
  description: 'Rent',
  reasonCode: 'RENT',
};

/**
 * A step that leaves its result in the module's variables instead of returning it. Functions that
 * don't need the app may leave the parameter out.
 */
type Prepare = (app: ConnectedApp) => Promise<void>;

interface Card {
  readonly pan: string;
  /**
   * Optional in the bank's answer, yet proveCard asserts that it is there, so a card without it
   * can't serve as the example.
   */
  readonly expirationDate?: number;
}

/**
 * Takes the first card in the customer's list. With an empty list, reading card from undefined
 * throws, so the customer needs at least one.
 */
export const findCard = async (): Promise<Card> => {
  const { data } = await Apis.card.list();
  return data.cards![0]!.card;
};

/**
 * Combines the card's own number and expiry with a fixed PIN and CVV2. The expiry becomes Jalali
 * year and month in four digits, such as '0806', and the card/revoke entry relies on that width
 * when it cuts the text in two.
 */
export const proveCard = ({ pan, expirationDate }: Card) => ({
  pan,
  pin: '123456',
  cvv2: '123',
  expirationDate: DateUtils.toJalaliDate(expirationDate!, 'YYMM'),
});

/** The card from the latest preview, with the reference code that the payment must send back. */
let previewed: ReturnType<typeof proveCard> & { readonly twoPhaseReferenceCode?: string };

/**
 * Kept apart from previewed because a loan payment needs the code of its own preview. The
 * loan/card/pay entry spreads this after previewed, so this code replaces the one from the card
 * transfer.
 */
let repayment: { readonly twoPhaseReferenceCode?: string };

/**
 * Asks the bank for a transfer preview and stores its reference code in previewed, over any
 * earlier code. The default source is read at the time of the call, so previewed must already hold
 * a card.
 */
async function previewTransfer(
  transferType: TransferParams['transferType'],
  destination: string,
  source = previewed.pan,
): Promise<void> {
  const order = { transferType, source, destination, amount };
  const { twoPhaseReferenceCode } = await TransferUtils.loadTransferPreview(order);
  // Copies the card fields and swaps only the code. The payment entries spread previewed whole, so
  // they need both together.
  previewed = { ...previewed, twoPhaseReferenceCode };
}

/**
 * Gathers the examples that entries may read, whatever the path. The variables declared further
 * down are ready by then, since this runs only after the module has loaded.
 */
async function preview(app: ConnectedApp): Promise<void> {
  // Must come first: it gives previewTransfer its default source. It also drops the code of the
  // previous try.
  previewed = proveCard(await findCard());
  // Covers the card-to-card payment, which therefore has no entry in PREPARATIONS. Other card
  // transfers overwrite this code with their own preview afterwards.
  await previewTransfer('cardToCard', PAN);
  ({ data: repayment } = await Services.loanCardPreview({ amount, loanNumber: LOAN }));
  // Has the demo bank open a signature request for the customer. The digitalSignature/confirm
  // entry later signs the rawData from this answer and sends back its transactionId.
  requested = await app.control('signature', { customer: 'demo', amount });
  const { data } = await Apis.kartabl.getSignableKartablList({
    offset: 1,
    length: 1,
  });
  // Assigns the module's own variable, which hides the browser's global document throughout this
  // module.
  document = data.kartablList![0]!;
  const { data: gifts } = await Apis.giftCard.getPurchasedGiftCardList({
    issueDateFrom: 0,
    issueDateTo: Date.now(),
    giftCardStatus: 'NOT_ACTIVATED',
    length: 1,
  });
  // The search runs from time 0 until now and accepts only cards not yet activated. The token
  // entries need such a card, and the assertion means that an empty list throws here.
  gift = gifts.purchasedGiftCards![0]!;
  const { data: achOrders } = await Apis.report.getAutoAchTransferList({
    transferType: 'AUTO',
    length: 20,
    offset: 0,
  });
  // Looks through at most 20 automatic orders for one that is still to be paid. If none has this
  // status, destructuring undefined throws, which stops the preparation before any operation is
  // tried.
  const { referenceNumber } = achOrders.listDetails!.find(({ status }) => status === 'READY_TO_TRANSFER')!;
  const { data: payments } = await Apis.report.getAutoAchTransferDetail({
    referenceId: referenceNumber,
    length: 365,
  });
  // An order can have payments that no longer allow cancelling, so the first cancelable one is
  // chosen, not simply the first.
  const { traceNumber } = payments.listDetails!.find(({ cancelable }) => cancelable)!;
  // Cancelling the whole order sends both numbers, while cancelling a single payment sends only
  // traceNumber.
  standing = { referenceId: referenceNumber!, traceNumber: traceNumber! };
}

/** A standing order to another bank, and one of its payments. */
let standing: { readonly referenceId: string; readonly traceNumber: string };

/** A gift card that the customer has bought for somebody else. */
let gift: { readonly pan: string };

/** A document that waits for the customer's signature. */
let document: { readonly requestId: string; readonly createdTime: number };

/** A signature that another channel of the bank has requested from the customer. */
let requested: { readonly transactionId: string; readonly rawData: string };

/**
 * Somebody other than the logged-in customer, for the entry that defines a new customer.
 * signNumber appends the code to the mobile number before signing, so the signed text is
 * '091211122330499370899'.
 */
const STRANGER = '0499370899';

/** The customer's mobile number, signed with his certificate, which proves who he is. */
const signNumber = (nationalCode: string, rawData = '09121112233') => ({
  rawData,
  signature: signAs(nationalCode, rawData + nationalCode),
});

/**
 * Used as the key in both PREPARATIONS and OPERATIONS. The two must be identical, or prepare would
 * find no step for this path and no request would exist to cancel.
 */
const CANCELS_CASH = 'cardlessCash/cancelCardlessCash';
let cashRequest: { readonly referenceId?: unknown } = {};

/**
 * Registers a cash request so that there is one to cancel, then finds its reference in the report.
 */
async function askForCash(): Promise<void> {
  const order = { amount: String(amount), title: 'Taxi', depositNumber: SAVINGS, requestForOwner: true };
  // Building the command isn't enough: carryOut performs it, and it must finish before the report
  // is read.
  await Apis.cardlessCash.register(order).carryOut();
  const { data } = await Services.getCardlessCashReport({ fromDate: 0, toDate: Date.now(), length: 50 });
  // The report can also list requests in other states, so this takes the first that is still
  // REGISTERED. Without one, cashRequest becomes undefined and the cancelling entry throws when it
  // reads referenceId.
  cashRequest = data.infos!.find(({ status }) => status === 'REGISTERED')!;
}

/**
 * Sent both by the entry that starts the address process and by beginProcess, which starts one to
 * get a step to act on.
 */
const NEW_ADDRESS = [
  { id: 'province', type: 'input', value: ['THR'] },
  { id: 'address', type: 'input', value: ['Valiasr Street, number 12'], isSecure: false },
  { id: 'postalCode', type: 'input', value: ['1234567890'], isSecure: false },
  { id: 'since', type: 'input', value: ['2026-03-20'] },
];
const CALLER = [
  { id: 'name', type: 'input', value: ['Pouya Rahimi'], isSecure: false },
  { id: 'mobile', type: 'input', value: ['09121234567'], isSecure: false },
];
/**
 * Parameters for the step after the start of the call process; CALLER belongs to the start itself.
 */
const DAY_OF_CALL = [{ id: 'day', type: 'input', value: ['2026-03-20'] }];

/** The current step of a process. Before login it also has the number of its process. */
let step: { readonly id: string; readonly referenceNumber?: string };

/**
 * Performs a start command and remembers the task that the bank names next. The reference number
 * is passed in because the new step replaces the old one entirely.
 */
async function readNextStep(start: Command<StepAnswer>, referenceNumber?: string): Promise<void> {
  const outcome = await start.carryOut();
  // When the outcome isn't 'done', or the process has no next task, the id falls back to an empty
  // string instead of throwing.
  step = { id: (outcome.is === 'done' && outcome.answer.nextTask?.id) || '', referenceNumber };
}

/**
 * Opens a new process for each try, so that performing a task or going back has a current step.
 */
const beginProcess = () =>
  readNextStep(Services.startProcessAfterLogin({ id: 'address-change', parameters: NEW_ADDRESS }));

/**
 * Before login, a process gets its reference number before it starts. Here the id in step is that
 * of the process, which the start request needs, not that of a task.
 */
async function askForCall(): Promise<void> {
  const { data } = await Services.processStartTaskParametersBeforeLogin('call-back');
  step = { id: 'call-back', referenceNumber: data?.referenceNumber };
}

/**
 * Goes one request further than askForCall and really starts the process. Both uses of step are
 * evaluated before readNextStep replaces it: the id changes to the next task, while the reference
 * number stays.
 */
async function beginCall(): Promise<void> {
  await askForCall();
  await readNextStep(Services.startProcessBeforeLogin({ ...step, parameters: CALLER }), step.referenceNumber);
}

/**
 * The ticket is requested for this number, and both entries that update the number send it along
 * with the ticket.
 */
const MOBILE = '09357654321';
let ticketNumber: string;

/**
 * Reads the newest message and returns its first run of four or more digits. 'Code 52817, valid
 * for 120 seconds' gives '52817', because 120 is too short to match. With no message or no such
 * run, the result is an empty string.
 */
async function readCode(app: ConnectedApp): Promise<string> {
  const messages = await app.control<{ text: string }[]>('messages');
  return messages.at(-1)?.text.match(/\d{4,}/)?.[0] ?? '';
}

async function askForTicket(app: ConnectedApp): Promise<void> {
  await Services.generateTicketForEditMobileNumber({ mobileNumber: MOBILE });
  // Read only after the request above has finished, since readCode looks at the latest message and
  // would otherwise find an older one.
  ticketNumber = await readCode(app);
}

/**
 * One object for signing and for registering, so that the cheque the bank receives is the one that
 * was signed. The amount is text here, unlike in the issueCheque entry.
 */
const DRAFT = {
  ...CHEQUE_TERMS,
  sayadId: '4302177001200001',
  amount: String(amount),
  dueDate: '2099-03-21T00:00:00.000Z',
};
/**
 * Holds the signature between signCheque and the registerDigitalCheque entry, which sends it
 * beside DRAFT.
 */
let signed: object;

/**
 * Lets the bank turn the draft into the text to sign, then signs that text as the logged-in
 * customer. It needs a login, because the national code comes from the current User.
 */
async function signCheque(): Promise<void> {
  const { data } = await Apis.digitalCheque.generateChequeSignData({ ...DRAFT, serviceType: 'DRAW' });
  signed = { cms: signAs(User.getInstance().nationalCode ?? '', data.tbs ?? '') };
}

/** Requests that the bank expects before an operation, by the operation's path. */
const PREPARATIONS: Readonly<Record<string, Prepare>> = {
  [CANCELS_CASH]: askForCash,
  'transfers/cardToDeposit/doTransfer': () => previewTransfer('cardToDeposit', SAVINGS),
  'transfers/cardToIban/doTransfer': () => previewTransfer('cardToIban', IBAN),
  'transfers/depositToCard/doTransfer': () => previewTransfer('depositToCard', PAN, SAVINGS),
  'bpms/private/performTask': beginProcess,
  'bpms/private/backToPreviousTask': beginProcess,
  'bpms/public/startProcess': askForCall,
  'bpms/public/performTask': beginCall,
  'bpms/public/backToPreviousTask': beginCall,
  'account/updateMobileNumber': askForTicket,
  'card/unblockCard/do': (app) => app.control('card/block', { pan: previewed.pan }),
  'digitalCheque/registerDigitalCheque': signCheque,
};

/**
 * Makes the requests that this operation's example needs. Call it before each try, since the bank accepts many codes
 * only once.
 */
export async function prepare(app: ConnectedApp, path: string): Promise<void> {
  // Has to run before the path's own step: that step may read previewed.pan, and preview would
  // overwrite a reference code that was stored earlier.
  await preview(app);
  // Paths without an entry need nothing more, and the optional call then does nothing.
  await PREPARATIONS[path]?.(app);
}

/**
 * Passed as the last argument of transferFromSavings, it turns a plain transfer into a scheduled
 * one with the same type and destination.
 */
const SCHEDULED = {
  isAutomateTransfer: true,
  automateTransferDetails: { subject: 'Rent', computedTiming: ['2099-03-20T0:0:00+0330'] },
};

/**
 * Fills in what the deposit transfers share. The values in more are spread last and win, but
 * paymentInfo is replaced whole, not merged. That is why the RTGS entry spreads fromSavings again
 * and changes only the amount, from 1,000,000 to 150,000,000.
 */
const transferFromSavings = (
  transferType: TransferParams['transferType'],
  destination: string,
  more: Partial<TransferParams> = {},
) =>
  TransferUtils.doTransfer({
    transferType,
    source: SAVINGS,
    destination,
    destinationOwnerFullName: 'Pouya Rahimi',
    paymentInfo: fromSavings,
    ...more,
  });

/** Orders whose second factors become invalid with the session, and the error message that the customer then reads. */
export const TIED_TO_SESSION: Readonly<Record<string, string>> = {
  'account/updateMobileNumber': i18n.exceptions.invalid_ticket_error,
  'digitalCheque/registerDigitalCheque': i18n.exceptions.digital_signature_is_not_valid,
};

/** Operations to which a real bank may respond without a record. */
export const MAY_TELL_NOTHING: readonly string[] = [
  'card/credit/payBill/do',
  'bpms/private/startProcess',
  'bpms/private/performTask',
  'bpms/public/startProcess',
  'bpms/public/performTask',
];

/**
 * A function and not a constant, because previewed is replaced at each preparation. It also
 * renames the expiry to expDate for the PIN requests.
 */
const printed = () => ({ cvv2: previewed.cvv2, expDate: previewed.expirationDate });

/**
 * Setting, changing and unblocking differ only in serviceType. For unblocking, PREPARATIONS blocks
 * the card first.
 */
const setFirstPin = (serviceType: FirstPinService) =>
  Apis.card.cardFirstPin({ serviceType, ...printed(), pan: previewed.pan, pin: '4821' });

/** Every operation that can't be undone. To test a new one, add a line here. */
export const OPERATIONS: Readonly<Record<string, () => Command>> = {
  'transfers/cardToCard/doTransfer': () =>
    Services.cardToCardTransfer({ ...previewed, destinationPan: PAN, amount }),
  'transfers/depositToIban/ach/doTransfer': () => transferFromSavings('depositToIbanAch', IBAN),
  'transfers/cardToDeposit/doTransfer': () =>
    Services.cardToDepositTransfer({ ...previewed, destinationDepositNumber: SAVINGS, amount }),
  'transfers/cardToIban/doTransfer': () =>
    Services.cardToIbanTransfer({ ...previewed, destinationIbanNumber: IBAN, amount }),
  'transfers/depositToCard/doTransfer': () =>
    transferFromSavings('depositToCard', PAN, {
      paymentInfo: { ...fromSavings, twoPhaseReferenceCode: previewed.twoPhaseReferenceCode },
    }),
  'transfers/depositToIban/pol/doTransfer': () => transferFromSavings('depositToIbanPol', IBAN),
  'transfers/depositToIban/rtgs/doTransfer': () =>
    transferFromSavings('depositToIbanRtgs', IBAN, { paymentInfo: { ...fromSavings, amount: 150_000_000 } }),
  'transfers/depositToIban/ach/autoTransfer': () => transferFromSavings('depositToIbanAch', IBAN, SCHEDULED),
  'transfers/depositToDeposit/autoTransfer': () => transferFromSavings('depositToDeposit', DAILY, SCHEDULED),
  'bpms/private/startProcess': () =>
    Services.startProcessAfterLogin({
      id: 'address-change',
      parameters: NEW_ADDRESS,
    }),
  'bpms/private/performTask': () => Services.performTaskAfterLogin({ ...step, parameters: [] }),
  'bpms/private/backToPreviousTask': () => Services.backToPreviousTaskAfterLogin(step),
  'bpms/public/startProcess': () => Services.startProcessBeforeLogin({ ...step, parameters: CALLER }),
  'bpms/public/performTask': () => Services.performTaskBeforeLogin({ ...step, parameters: DAY_OF_CALL }),
  'bpms/public/backToPreviousTask': () => Services.backToPreviousTaskBeforeLogin(step),
  'transfers/depositToDeposit/doTransfer': () => transferFromSavings('depositToDeposit', DAILY),
  'loan/deposit/pay': () => Services.loanDepositPay({ amount, loanNumber: LOAN, depositNumber: SAVINGS }),
  'card/credit/payBill/do': () =>
    Services.creditDossierPayBill({
      dossierNumber: '1203004530217',
      payAmount: amount,
      depositNumber: SAVINGS,
      payFullSettlement: false,
      payFromAutomaticDeposit: false,
    }),
  'loan/card/pay': () => Services.loanCardPay({ ...previewed, ...repayment, amount, loanNumber: LOAN }),
  'payments/bill/deposit/pay': () =>
    Apis.PaymentBillServices.batchBillPayment({
      paymentSource: 'DEPOSIT',
      depositNumber: SAVINGS,
      billList: BILLS,
    }),
  'payments/bill/card/pay': () =>
    Apis.PaymentBillServices.batchBillPayment({
      paymentSource: 'CARD',
      card: { ...previewed, expDate: previewed.expirationDate },
      billList: BILLS,
    }),
  'payments/thirdParty/depositPayment': () =>
    Apis.paymentServices.depositPay({ paymentServiceId: '1102', depositNumber: SAVINGS }),
  'payments/thirdParty/payment': () =>
    Services.paymentServicesPayment({ paymentSource: 'CARD', ...previewed, paymentServiceId: '1102' }),
  'cardlessCash/registerCardlessCash': () =>
    Apis.cardlessCash.register({
      amount: String(amount),
      title: 'Taxi',
      depositNumber: SAVINGS,
      requestForOwner: true,
    }),
  'payments/topup/deposit/pay': () =>
    Services.topUpPayment({
      paymentSource: 'DEPOSIT',
      depositNumber: SAVINGS,
      mobileNumber: '09121234567',
      amount: 100_000,
    }),
  'payments/topup/card/pay': () =>
    Services.topUpPayment({
      paymentSource: 'CARD',
      ...previewed,
      mobileNumber: '09121234567',
      amount: 100_000,
    }),
  'giftCard/updateMobileAndTokenInfo': () =>
    Apis.giftCard.generateNewToken({ pan: gift.pan, mobileNumber: '09121234567' }),
  'giftCard/issueNewCard/payByDeposit': () =>
    Apis.giftCard.issueNewVirtualGiftCardByDeposit({ ...GIFT, depositNumber: SAVINGS }),
  'giftCard/issueNewCard/payByCard': () => {
    // The reference code belongs to a transfer preview, so it is taken out and only the card's own
    // fields go into the gift card purchase.
    const { twoPhaseReferenceCode: _, ...card } = previewed;
    return Apis.giftCard.issueNewVirtualGiftCardByCard({ ...card, ...GIFT });
  },
  'card/chargeCard': () =>
    Apis.card.chargeCard({
      depositNumber: SAVINGS,
      chargeCards: [{ cardPAN: '9900018000000012', amount }],
    }),
  'digitalSignature/withdrawLumoraCommission': () =>
    Apis.digitalSignature.withdrawLumoraCommission({
      serviceType: 'ISSUE_NAMAD_CERTIFICATE',
      depositNumber: SAVINGS,
    }),
  'polPay/activeOrDeactivatePolPay': () =>
    Apis.polpay.activeOrDeactive({
      customerCif: User.getInstance().cif,
      iban: 'IR099900000012080045302171',
      activationStatus: true,
      trackId: trackIdGenerator(36),
    }),
  'deposit/inaugurateDeposit': () =>
    Apis.account.inaugurateDeposit({
      depositType: '810',
      depositBranchCode: '120',
      currency: 'IRR',
      withdrawableAmount: amount,
      withdrawableDeposit: SAVINGS,
      signatureId: 'latin',
    }),
  'card/registerDebitCard': () =>
    Apis.card.registerDebitCard({ ...HOME_ADDRESS, depositNumber: '131-810-7718204-2' }),
  'card/registerCardReplicationRequest': () =>
    Apis.card.registerCardReplicationRequest({
      ...HOME_ADDRESS,
      previousPan: '9900011650146821',
      samePan: true,
    }),
  'deposit/closeDeposit': () =>
    Services.closeDeposit({ depositNumber: '120-850-4530217-3', destinationDepositNumber: DAILY }),
  'card/changeCardMainDeposit': () =>
    Services.changeCardMainDeposit({
      pan: '9900011650146821',
      newDepositNumber: SAVINGS,
      commissionDepositNumber: SAVINGS,
    }),
  'digitalCheque/clearOrConsignCheque': () =>
    Apis.digitalCheque.clearOrConsignCheque({
      sayadId: '4302177002200002',
      reasonCode: 'RENT',
      depositNumber: DAILY,
    }),
  'digitalCheque/relapseCheque': () => Apis.digitalCheque.relapseCheque({ sayadId: '4302177002200007' }),
  'digitalCheque/rejectChequeTransfer': () =>
    Apis.digitalCheque.rejectChequeTransfer({
      sayadId: '4302177002200005',
      description: 'Not agreed',
      destinationIban: 'IR580540105180021273113007',
    }),
  'digitalCheque/rejectChequeGiveback': () =>
    Apis.digitalCheque.rejectChequeGiveback({ sayadId: '4302177002200006' }),
  'cheque/register': () =>
    Apis.cheque.registerChequeBook({
      depositNumber: DAILY,
      sheetsCount: '25',
      description: '',
      branchCode: '120',
    }),
  'cheque/registerAmount': () =>
    Apis.cheque.registerChequeAmount({
      ...NOTED_SHEET,
      amount: String(amount),
      issueDate: '2026-03-21',
      description: 'Rent',
    }),
  'cheque/removeAmount': () => Apis.cheque.removeCheque(NOTED_SHEET),
  'cheque/sheets/block': () =>
    Apis.cheque.blockCheque({
      depositNumber: NOTED_SHEET.depositNumber,
      sheetSerialNumbers: '00002',
      blockedReason: 'LOSS',
    }),
  'digitalSignature/confirm': () =>
    Services.confirmDigitalSignature({
      transactionId: requested.transactionId,
      signature: signAs(User.getInstance().nationalCode ?? '', requested.rawData),
      status: 'ACCEPTED',
    }),
  'kartabl/approve/do': () => Services.approveKartabl({ kartablId: '840202' }),
  'kartabl/execute/do': () =>
    Services.executeKartabl({ kartablId: '840200', constraints: { secondPassword: '87654321' } }),
  'kartabl/cancel': () => Services.cancelKartabl({ kartablId: '840201' }),
  'kartabl/signatureSignableKartabl': () =>
    Services.signatureSignableKartabl({ ...document, versionId: 3, signatureStatus: 'REJECTED' }),
  'notification/mobileBank/activatePacket': () =>
    Apis.notification.activatePacket({ packetId: '102', autoExtend: false, depositNumber: SAVINGS }),
  'notification/mobileBank/registerToMediaGroup': () =>
    Services.registerToMediaGroup({ mediaGroupId: '20', depositNumber: SAVINGS }),
  'notification/mobileBank/deactivateAutoExtend': () =>
    Apis.notification.deactivateAutoExtend({ customerId: User.getInstance().cif }),
  'digitalCheque/issueCheque': () =>
    Apis.digitalCheque.issueCheque({
      ...CHEQUE_TERMS,
      sayadId: '4302177001100002',
      amount,
      dueDate: '2099-03-21T00:00:00.000Z',
    }),
  'digitalCheque/registerDigitalCheque': () =>
    Apis.digitalCheque.registerDigitalCheque({ drawChequeDto: DRAFT, signDto: signed }),
  'digitalCheque/acceptOrRejectCheque': () =>
    Apis.digitalCheque.acceptOrRejectCheque({ sayadId: '4302177002200001', accept: true }),
  'digitalCheque/transferCheque': () =>
    Apis.digitalCheque.transferCheque({ ...CHEQUE_TERMS, sayadId: '4302177002200003' }),
  'digitalCheque/givebackCheque': () =>
    Apis.digitalCheque.givebackCheque({ sayadId: '4302177002200003', description: 'Paid in cash' }),
  'notification/mobileBank/activateMessagingSubscription': () =>
    Services.activateMessagingSubscription({ commissionDepositNumber: SAVINGS }),
  'transfers/continuous/disable': () => Apis.transfer.disableTransfer({ serial: '730218400001' }),
  'transfers/ach/cancel': () => Apis.transfer.achCancel(standing),
  'transfers/ach/cancelTransaction': () =>
    Apis.transfer.achCancelTransaction({ traceNumber: standing.traceNumber }),
  'card/setCardFirstPin/do': () => setFirstPin('SET_CARD_FIRST_PIN'),
  'card/changeCardFirstPin/do': () => setFirstPin('CHANGE_CARD_FIRST_PIN'),
  'card/unblockCard/do': () => setFirstPin('UNBLOCK_CARD'),
  'card/setCardSecondPin/do': () =>
    Services.setCardSecondPin({ ...printed(), pan: previewed.pan, pin2: '654321' }),
  'card/changeSecondPassword': () =>
    Services.changeCardSecondPassword({ pan: previewed.pan, pin: '123456', newPin: '654321' }),
  'card/changeCardSecondPinState': () =>
    Services.changeCardSecondPinState({
      cardPan: previewed.pan,
      activateOtp: true,
      activateLimitedStaticPin: true,
    }),
  'card/changeUnlimitedCardSecondPinState': () =>
    Services.changeUnlimitedCardSecondPinState({
      cardPan: previewed.pan,
      activateOtp: true,
      activateLimitedStaticPin: false,
      activateStaticPin: false,
    }),
  'card/easyRevoke': () => Services.revokeCardWithCif({ pan: previewed.pan }),
  'card/revoke': () => {
    // Cuts the YYMM text into the two fields that this request takes: '0806' gives year '08' and
    // month '06'.
    const [expireYear, expireMonth] = [
      previewed.expirationDate.slice(0, 2),
      previewed.expirationDate.slice(2),
    ];
    return Services.revokeCard({ ...previewed, expireYear, expireMonth });
  },
  'account/updateMobileNumber': () => Services.updateMobileNumber({ mobileNumber: MOBILE, ticketNumber }),
  'account/changeUserName': () =>
    Services.changeUsername({ currentUserName: 'demo', newUserName: 'demonstration' }),
  'account/changePassword': () =>
    Services.changeUserPassword({ currentPassword: PASSWORD, newPassword: 'Better-5678' }),
  'account/changeUsernameAndPassword': () =>
    Services.changeUsernameAndPassword({
      currentUsername: 'demo',
      newUsername: 'demonstration',
      currentPassword: PASSWORD,
      newPassword: 'Better-5678',
    }),
  'account/changeSecondPassword': () =>
    Services.changeUserSecondPassword({ currentPassword: '87654321', newPassword: '12345678' }),
  'loan/changeAutoPaymentDeposit': () =>
    Services.changeLoanAutoPaymentDeposit({ loanNumber: LOAN, depositNumber: SAVINGS }),
  'digitalSignature/revokeNamadCertificate': () => Services.revokeNamadCertificate({ revokeReason: 'ABUSE' }),
  'notification/mobileBank/removeActiveDevice': () => Services.removeActiveDevice({ platformId: '70311' }),
  // Reads cashRequest when called, so it gets the reference that askForCash has just stored.
  [CANCELS_CASH]: () => Services.cancelCardlessCash(cashRequest.referenceId),
  'giftCard/regenerateToken': () => Apis.giftCard.regenerateGiftCardToken({ pan: gift.pan }),
  'customers/thirdParty/signUpCustomer': () =>
    Services.signUpCustomerOrResetPassword({
      ...signNumber(User.getInstance().nationalCode ?? ''),
      username: 'demo',
      password: 'Better-5678',
      affectedChannels: [{ name: 'INTERNET_BANK' }],
    }),
  'customers/thirdParty/defineCustomer': () => {
    // This request names the expiry expireDate, so the field is renamed here and the other card
    // fields are spread as they are.
    const { expirationDate: expireDate, ...card } = previewed;
    return Apis.customer.defineCustomerV2({
      ...signNumber(STRANGER),
      ...card,
      expireDate,
      customerState: 'CREATE_CUSTOMER',
      birthLocationCode: '0101',
      depositType: 800,
      depositBranchCode: '120',
      inaugurationAmount: amount,
      activateSmsStatus: false,
      issueCardStatus: false,
    });
  },
};

/** Proves the identity of somebody without a login: by national code, card and the code that was sent to his phone. */
async function showWhoHeIs(app: ConnectedApp, type?: 'SIGNUP' | 'RESET_STATIC_PASSWORD'): Promise<void> {
  const people = await app.control<Person[]>('people');
  // Looks up the demo customer in the demo bank's own list, which supplies the national code and
  // card that the steps below use as credentials.
  const { nationalCode, cards } = people.find(({ username }) => username === 'demo')!;
  const { pan, expires } = cards[0]!;
  // Ends the password login, so that the requests below rest on the card and national code alone.
  app.logOut();
  const { headers } = await Services.login(
    nationalCode,
    pan,
    AppConstants.LOGIN_TYPES.PAN_WITH_NATIONAL_CODE,
  );
  // Hands the cookies of the new login to session before the next requests, or an empty list if
  // the answer set none.
  session.name(headers['set-cookie'] ?? []);
  // Without a type, no code is requested here. The caller that omits it asks for its own ticket
  // afterwards.
  if (type) {
    const serviceInfo = { type };
    await Services.generateCheckedTicket({ serviceInfo });
    // Validates with the same serviceInfo that the ticket was generated for. The code is read only
    // now, once the message has been sent.
    await Services.validateTicket({ serviceInfo, ticket: await readCode(app) });
  }
  // Removes the slash between the two parts, so '08/06' becomes '0806', the same form that
  // proveCard produces.
  const expireDate = expires.replace('/', '');
  // Comes last, after the login and any code, and completes the proof with the card's details.
  await Services.authenticate({ pan, pin: '123456', cvv2: '123', expireDate });
}

/**
 * The part of the demo bank's answer to 'people' that showWhoHeIs reads. Here the expiry is text
 * with a slash, unlike the number in Card.
 */
interface Person {
  readonly username: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
}

/** Operations for somebody without a password, after he has proved who he is by his card and phone. */
export const ON_THE_ROAD: Readonly<Record<string, { readonly prove: Prepare; write(): Command }>> = {
  'account/create': {
    // The type must suit the operation: it says what the code sent to the phone is for, and
    // resetting a password uses another one.
    prove: (app) => showWhoHeIs(app, 'SIGNUP'),
    write: () =>
      Services.create({ username: 'demo-phone', password: '20305070', channelName: 'TELEPHONE_SERVICES' }),
  },
  'account/resetPassword': {
    prove: (app) => showWhoHeIs(app, 'RESET_STATIC_PASSWORD'),
    write: () =>
      Apis.account.resetPassword({ newPassword: 'Better-5678', channelName: 'MOBILE_SERVICES_GPRS' }),
  },
  'account/updateMobileNumberWithCardAuthentication': {
    // The order matters. showWhoHeIs logs out and in again, so a ticket requested earlier would
    // belong to the old session.
    async prove(app) {
      await showWhoHeIs(app);
      await askForTicket(app);
    },
    // Reads ticketNumber when called, so prove must have finished before write is used.
    write: () => Services.updateMobileNumberWithCardAuthentication({ mobileNumber: MOBILE, ticketNumber }),
  },
};
