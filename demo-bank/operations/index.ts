import type { Operation } from '../operation';
import { accountOperations } from './account';
import { achOrderOperations } from './achOrders';
import { assistantOperations } from './assistant';
import { billOperations } from './bills';
import { branchOperations } from './branches';
import { cardDepositOperations } from './cardDeposits';
import { cardPinOperations } from './cardPins';
import { cardOperations } from './cards';
import { cashOperations } from './cash';
import { chequeBookOperations } from './chequeBooks';
import { chequeOrderOperations } from './chequeOrders';
import { chequeOperations } from './cheques';
import { closeDepositOperations } from './closeDeposit';
import { continuousOrderOperations } from './continuousOrders';
import { depositOperations } from './deposits';
import { favouriteBillOperations } from './favouriteBills';
import { favouriteMenuOperations } from './favouriteMenu';
import { favouriteTransferOperations } from './favouriteTransfers';
import { financeOperations } from './finance';
import { generatorOperations } from './generators';
import { giftCardOperations } from './giftCards';
import { depositedChequeOperations } from './depositedCheques';
import { dossierOperations } from './dossiers';
import { kartablOperations } from './kartabls';
import { loanPaymentOperations } from './loanPayments';
import { loanOperations } from './loans';
import { loginOperations } from './login';
import { messageSubscriptionOperations } from './messageSubscription';
import { mobileNumberOperations } from './mobileNumber';
import { onboardingOperations } from './onboarding';
import { peopleOperations } from './people';
import { messagingOperations } from './messaging';
import { polPayOperations } from './polPay';
import { notificationOperations } from './notifications';
import { newCardOperations } from './newCards';
import { newDepositOperations } from './newDeposits';
import { placeOperations } from './places';
import { processOperations } from './processes';
import { receiptOperations } from './receipts';
import { scheduledTransferOperations } from './scheduledTransfers';
import { serviceOperations } from './services';
import { signableDocumentOperations } from './signableDocuments';
import { signingOperations } from './signing';
import { signUpOperations } from './signUp';
import { startOperations } from './start';
import { statementOperations } from './statements';
import { topUpOperations } from './topUp';
import { transferInformationOperations } from './transferInformation';
import { transferReportOperations } from './transferReports';
import { transferOperations } from './transfers';
import { widgetOperations } from './widgets';

export const operations: readonly Operation[] = [
  ...startOperations,
  ...loginOperations,
  ...signUpOperations,
  ...onboardingOperations,
  ...mobileNumberOperations,
  ...signingOperations,
  ...generatorOperations,
  ...accountOperations,
  ...depositOperations,
  ...newDepositOperations,
  ...closeDepositOperations,
  ...statementOperations,
  ...financeOperations,
  ...cardOperations,
  ...cardPinOperations,
  ...cardDepositOperations,
  ...newCardOperations,
  ...transferOperations,
  ...scheduledTransferOperations,
  ...continuousOrderOperations,
  ...achOrderOperations,
  ...transferReportOperations,
  ...receiptOperations,
  ...transferInformationOperations,
  ...favouriteMenuOperations,
  ...favouriteTransferOperations,
  ...favouriteBillOperations,
  ...billOperations,
  ...topUpOperations,
  ...serviceOperations,
  ...cashOperations,
  ...giftCardOperations,
  ...chequeOperations,
  ...chequeBookOperations,
  ...chequeOrderOperations,
  ...depositedChequeOperations,
  ...loanOperations,
  ...loanPaymentOperations,
  ...dossierOperations,
  ...kartablOperations,
  ...signableDocumentOperations,
  ...peopleOperations,
  ...polPayOperations,
  ...branchOperations,
  ...placeOperations,
  ...processOperations,
  ...notificationOperations,
  ...messagingOperations,
  ...messageSubscriptionOperations,
  ...widgetOperations,
  ...assistantOperations,
];
