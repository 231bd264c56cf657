import type { Amount } from '#/models/Amount';
import type { ServiceInfo, TicketRequestData } from '../ServiceInfo';
import type { DepositPaymentDetails, PaymentDetails, TransactionType } from './PaymentModalProps';

export type TicketDetails = DepositPaymentDetails & PaymentDetails;

interface Service {
  readonly type: string;
  readonly destination?: ServiceInfo['destination'];
  readonly hasNoAmount?: boolean;
}

const target = (type: string, value?: Amount, name?: string) => ({
  type,
  value: String(value ?? ''),
  ...(name && { name }),
});

const withPrefix = (iban = ''): string => (/^ir/i.test(iban) ? iban : `IR${iban}`);

const toIban = ({ destination, destinationName }: TicketDetails) =>
  target('IBAN', withPrefix(destination), destinationName);

const services: Readonly<Record<TransactionType, ((details: TicketDetails) => Service) | undefined>> = {
  // Transfers from cards are confirmed by the card's PIN and need no code by SMS.
  cardToCard: undefined,
  cardToDeposit: undefined,
  cardToIban: undefined,
  depositToDeposit: ({ isAutomateTransfer, destination, destinationName }) => ({
    type: isAutomateTransfer ? 'AUTO_TRANSFER' : 'DEPOSIT_TO_DEPOSIT_TRANSFER',
    destination: target('DEPOSIT', destination, destinationName),
  }),
  depositToCard: ({ destination, destinationName }) => ({
    type: 'DEPOSIT_TO_CARD_TRANSFER',
    destination: target('CARD', destination, destinationName),
  }),
  depositToIbanPol: (details) => ({ type: 'POL_TRANSFER', destination: toIban(details) }),
  depositToIbanAch: (details) => ({
    type: details.isAutomateTransfer ? 'AUTO_ACH_TRANSFER' : 'ACH_TRANSFER',
    destination: toIban(details),
  }),
  depositToIbanRtgs: (details) => ({ type: 'RTGS_TRANSFER', destination: toIban(details) }),
  depositBillPayment: ({ billList }) => ({
    type: 'DEPOSIT_BILL_PAYMENT',
    destination: target('BILL_ID', billList?.[0]?.billId),
  }),
  depositBatchBillPayment: () => ({ type: 'DEPOSIT_BATCH_BILL_PAYMENT' }),
  depositTopupPayment: ({ mobileNumber }) => ({
    type: 'DEPOSIT_TOPUP_PAYMENT',
    destination: target('MOBILE_NUMBER', mobileNumber),
  }),
  depositLoanPayment: ({ loanPayId }) => ({
    type: 'DEPOSIT_LOAN_PAYMENT',
    destination: target('LOAN_NUMBER', loanPayId),
  }),
  depositThirdPartyPayment: ({ paymentServiceDetail: service }) => ({
    type: 'DEPOSIT_THIRD_PARTY_PAYMENT',
    destination: target('PAYMENT_SERVICE_ID', service?.paymentServiceId, service?.paymentServiceName),
    hasNoAmount: true,
  }),
  depositCreditBillPayment: ({ dossierNumber }) => ({
    type: 'DEPOSIT_CREDIT_BILL_PAYMENT',
    destination: target('DOSSIER_NUMBER', dossierNumber),
  }),
};

/**
 * Describes the payment in the request for a code by SMS, for the text of that SMS. Undefined for payments that the
 * bank can't describe.
 */
export function ticketRequest(details: TicketDetails, depositNumber: string): TicketRequestData | undefined {
  const { transactionType, amount } = details;
  const service = transactionType && services[transactionType]?.(details);
  if (!service) return undefined;
  const { hasNoAmount, ...rest } = service;
  return {
    serviceInfo: {
      ...rest,
      ...(!hasNoAmount && { amount }),
      source: { type: 'DEPOSIT', value: String(depositNumber) },
    },
  };
}
