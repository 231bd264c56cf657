import type { TransferParams } from '#/models/TransferParams';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { TransferUtils } from '#/utils/transfer/TransferUtils';
import { amount, DAILY, PAN, proveCard, SAVINGS } from '../examples';
import { testOperations } from '../testOperations';

type TransferType = TransferParams['transferType'];

/** An account at another bank. */
const IBAN = 'IR240170000000010482300117';

/** Asks the bank for the reference code that the transfer must send back. */
async function preview(transferType: TransferType, source: string, destination: string) {
  const order = { transferType, source, destination, amount };
  const { twoPhaseReferenceCode } = await TransferUtils.loadTransferPreview(order);
  return { twoPhaseReferenceCode };
}

async function previewFromCard(transferType: TransferType, destination: string) {
  const card = await proveCard();
  return { ...card, amount, ...(await preview(transferType, card.pan, destination)) };
}

const fromSavings = {
  paymentSource: 'DEPOSIT',
  depositNumber: SAVINGS,
  amount,
  reason: { code: 'RENT', description: 'Rent' },
} as const;

const transferFromSavings = (
  transferType: TransferType,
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

const SCHEDULED = {
  isAutomateTransfer: true,
  automateTransferDetails: { subject: 'Rent', computedTiming: ['2099-03-20T0:0:00+0330'] },
};

/** A standing order to another bank, and one of its payments. */
async function findStandingOrder() {
  const { data: orders } = await Apis.report.getAutoAchTransferList({
    transferType: 'AUTO',
    length: 20,
    offset: 0,
  });
  const { referenceNumber } = orders.listDetails!.find(({ status }) => status === 'READY_TO_TRANSFER')!;
  const { data: payments } = await Apis.report.getAutoAchTransferDetail({
    referenceId: referenceNumber,
    length: 365,
  });
  const { traceNumber } = payments.listDetails!.find(({ cancelable }) => cancelable)!;
  return { referenceId: referenceNumber!, traceNumber: traceNumber! };
}

testOperations({
  'transfers/cardToCard/doTransfer': async () =>
    Services.cardToCardTransfer({ ...(await previewFromCard('cardToCard', PAN)), destinationPan: PAN }),
  'transfers/cardToDeposit/doTransfer': async () =>
    Services.cardToDepositTransfer({
      ...(await previewFromCard('cardToDeposit', SAVINGS)),
      destinationDepositNumber: SAVINGS,
    }),
  'transfers/cardToIban/doTransfer': async () =>
    Services.cardToIbanTransfer({
      ...(await previewFromCard('cardToIban', IBAN)),
      destinationIbanNumber: IBAN,
    }),
  'transfers/depositToCard/doTransfer': async () =>
    transferFromSavings('depositToCard', PAN, {
      paymentInfo: { ...fromSavings, ...(await preview('depositToCard', SAVINGS, PAN)) },
    }),
  'transfers/depositToDeposit/doTransfer': () => transferFromSavings('depositToDeposit', DAILY),
  'transfers/depositToIban/ach/doTransfer': () => transferFromSavings('depositToIbanAch', IBAN),
  'transfers/depositToIban/pol/doTransfer': () => transferFromSavings('depositToIbanPol', IBAN),
  'transfers/depositToIban/rtgs/doTransfer': () =>
    transferFromSavings('depositToIbanRtgs', IBAN, { paymentInfo: { ...fromSavings, amount: 150_000_000 } }),
  'transfers/depositToIban/ach/autoTransfer': () => transferFromSavings('depositToIbanAch', IBAN, SCHEDULED),
  'transfers/depositToDeposit/autoTransfer': () => transferFromSavings('depositToDeposit', DAILY, SCHEDULED),
  'transfers/continuous/disable': () => Apis.transfer.disableTransfer({ serial: '730218400001' }),
  'transfers/ach/cancel': async () => Apis.transfer.achCancel(await findStandingOrder()),
  'transfers/ach/cancelTransaction': async () => {
    const { traceNumber } = await findStandingOrder();
    return Apis.transfer.achCancelTransaction({ traceNumber });
  },
});
