import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { digitalCheque } = ApiMapping;

interface OwnerStatus {
  readonly ownerInfo: unknown[];
  readonly totalBlockedAmount?: number;
  readonly totalOnGoingAmount?: number;
}

type SayadId = Fields<'sayadId'>;

/** Cheques by their Sayad id. */
export const DigitalChequeApi = {
  ownerStatus: api<OwnerStatus>(digitalCheque.ownerStatus).record<SayadId>(),
  getUserReceivedCheques: api<{ chequeList: unknown[] }>(digitalCheque.getUserReceivedCheques).empty(),
  inquiryChequeTransfer: api(digitalCheque.inquiryChequeTransfer).record(),
  inquiryChequeByIssuer: api<{ inquiryChequeResult?: unknown }>(
    digitalCheque.inquiryChequeByIssuer,
  ).record<SayadId>(),
  inquiryChequeByHolder: api(digitalCheque.inquiryChequeByHolder).record<SayadId>(),
  inquiryChequeGiveback: api(digitalCheque.inquiryChequeGiveback).record(),
  inquiryTransfersChain: api(digitalCheque.inquiryTransfersChain).record(),
  registerDigitalCheque: command('binds', digitalCheque.registerDigitalCheque).record<
    Fields<'drawChequeDto' | 'signDto'>
  >(),
  acceptOrRejectCheque: command('binds', digitalCheque.acceptOrRejectCheque).record<
    Fields<'accept' | 'description?' | 'acceptorAgentNationalCode?' | 'sayadId'>
  >(),
  inquiryChequeReceiversName: api<{ inquiryResult?: unknown; name?: string }>(
    digitalCheque.inquiryChequeReceiversName,
  ).record<Fields<'sayadId?' | 'nationalId?' | 'pervasiveId?' | 'personalityType'>>(),
  rejectChequeTransfer: command('binds', digitalCheque.rejectChequeTransfer).record<
    Fields<'description?' | 'reasonCode?' | 'sayadId' | 'destinationIban?' | 'payId?' | 'signers?'>
  >(),
  transferCheque: command('binds', digitalCheque.transferCheque).record<
    Fields<
      'description?' | 'reasonCode?' | 'sayadId' | 'destinationIban?' | 'payId?' | 'receivers' | 'signers?'
    >
  >(),
  issueCheque: command('binds', digitalCheque.issueCheque).record<
    Fields<
      'sayadId' | 'receivers' | 'description?' | 'reasonCode?' | 'destinationIban?' | 'amount' | 'dueDate'
    >
  >(),
  generateChequeSignData: api<{ tbs?: string; signDateTime?: number }>(
    digitalCheque.generateChequeSignData,
  ).record(),
  clearOrConsignCheque: command('binds', digitalCheque.clearOrConsignCheque).record<
    Fields<'reasonCode' | 'depositNumber' | 'sayadId' | 'payId?' | 'bounceCheque?'>
  >(),
  relapseCheque: command('binds', digitalCheque.relapseCheque).record<SayadId>(),
  rejectChequeGiveback: command('binds', digitalCheque.rejectChequeGiveback).record<
    Fields<'sayadId' | 'description?' | 'signers?'>
  >(),
  givebackCheque: command('binds', digitalCheque.givebackCheque).record<
    Fields<'sayadId' | 'description?' | 'signers?'>
  >(),
};
