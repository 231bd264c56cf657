import { ComponentNames as C } from './ComponentNames';
import { Permissions as P } from './Permissions';

export interface PermissionRule {
  /** Whether every listed permission is needed, or any one of them. An empty list lets everybody pass. */
  readonly needs: 'all' | 'any';
  readonly beforeLogin: readonly string[];
  readonly afterLogin: readonly string[];
}

type Rules = Readonly<Record<string, PermissionRule | undefined>>;

/** Customers who have logged in need one of these permissions. Before login everybody passes. */
const anyOf = (...afterLogin: string[]): PermissionRule => ({ needs: 'any', beforeLogin: [], afterLogin });
const allOf = (...afterLogin: string[]): PermissionRule => ({ needs: 'all', beforeLogin: [], afterLogin });

const EVERYBODY = anyOf();
const CHEQUES = anyOf(
  P.GET_CHEQUE_BOOK_LIST,
  P.GET_LIST_OF_CHEQUE_IN_CHEQUE_BOOK,
  P.LOSE_CHEQUE,
  P.CHEQUE_BOOK_REQUEST,
  P.REGISTER_CHEQ_AMOUNT,
  P.GET_AVAILABLE_CHEQUE_BOOK_SHEETS,
  P.REMOVE_CHEQUE,
  P.GET_DEPOSIT_CHEQUE_LIST,
  P.CHEQ_REGISTER_SEARCH,
  P.ISSUE_CHEQUE,
  P.ACCEPT_OR_DENY_CHEQUE,
  P.TRANSFER_CHEQUE,
  P.INQUIRY_CHEQUE_RECEIVERS_NAME,
);
const LOAN_PAYMENT = allOf(
  P.GET_LOAN_DETAILS,
  P.PAY_LOAN,
  P.EPAYMENT_CUSTOMER_INFORMATION,
  P.EPAYMENT_PAY_LOAN_BY_CARD,
  P.IS_LOAN_FOR_CUSTOMER,
);

/** The rules for menus, by the names that the server's menu items resolve to. */
export const MenuPermissionTable: Rules = {
  OtpLoginScreen: EVERYBODY,
  TopUpInputScreen: {
    needs: 'any',
    beforeLogin: [P.TOPUP_MOBILE],
    afterLogin: [P.TOPUP_MOBILE, P.TOPUP_MOBILE_BY_DEPOSIT],
  },
  BillPaymentScreen: {
    needs: 'any',
    beforeLogin: [P.EPAYMENT_BATCH_BILL_PAYMENT],
    afterLogin: [P.EPAYMENT_BATCH_BILL_PAYMENT, P.EPAYMENT_DEPOSIT_BATCH_BILL_PAYMENT],
  },
  TransferAmountScreen: {
    needs: 'any',
    beforeLogin: [P.CARD_TO_CARD_TRANSFER, P.CARD_TO_IBAN_TRANSFER, P.CARD_TO_DEPOSIT_TRANSFER],
    afterLogin: [
      P.CARD_TO_CARD_TRANSFER,
      P.CARD_TO_IBAN_TRANSFER,
      P.CARD_TO_DEPOSIT_TRANSFER,
      P.DEPOSIT_TO_DEPOSIT_TRANSFER,
      P.ACH_TRANSFER,
      P.RTGS_TRANSFER,
    ],
  },
  CardToCard: {
    needs: 'any',
    beforeLogin: [P.CARD_TO_CARD_TRANSFER, P.CARD_TO_IBAN_TRANSFER, P.CARD_TO_DEPOSIT_TRANSFER],
    afterLogin: [P.CARD_TO_CARD_TRANSFER, P.CARD_TO_IBAN_TRANSFER, P.CARD_TO_DEPOSIT_TRANSFER],
  },
  AutomateTransferListScreen: anyOf(P.AUTO_TRANSFER, P.ACH_AUTO_TRANSFER),
  PolPayScreen: allOf(P.POL_PAY_IBAN_LIST, P.POL_PAY_ACTIVE_OR_DEACTIVE),
  CardManagement: anyOf(P.GET_CARDS),
  DepositManagement: anyOf(P.GET_DETAIL_ACCOUNT_LIST),
  AccountInfoScreen: anyOf(P.GET_CARDS, P.GET_DETAIL_ACCOUNT_LIST),
  BpmsScreen: allOf(
    P.GET_PROCESS_TASK_PARAMETERS,
    P.PERFORM_TASK,
    P.GET_USER_TASKS,
    P.START_PROCESS_INSTANCE,
    P.GET_PROCESS_START_TASK_PARAMETERS,
  ),
  InboxScreen: allOf(P.GET_USER_TASKS, P.GET_PROCESS_TASK_PARAMETERS, P.PERFORM_TASK),
  WidgetWebViewScreen: allOf(P.GENERATE_SSO_TOKEN),
  BankNoteScreen: EVERYBODY,
  LoanManagement: anyOf(P.GET_LOAN_LIST, P.PAY_LOAN, P.EPAYMENT_PAY_LOAN_BY_CARD, P.ACH_TRANSFER),
  LoanPayScreen: anyOf(P.PAY_LOAN, P.EPAYMENT_PAY_LOAN_BY_CARD, P.ACH_TRANSFER),
  DepositRate: EVERYBODY,
  CalculateIban: EVERYBODY,
  KartablListScreen: anyOf(P.GET_KARTABLS),
  SignableKartablListScreen: anyOf(P.GET_SIGNABLE_KARTABLS),
  ChequeManagementMenu: CHEQUES,
  NewChequeManagement: CHEQUES,
  PaymentServicesScreen: {
    needs: 'any',
    beforeLogin: [P.GET_PAYMENT_SERVICES],
    afterLogin: [P.GET_PAYMENT_SERVICES],
  },
  BranchListScreen: { needs: 'any', beforeLogin: [P.GET_BRANCH_LIST], afterLogin: [P.GET_BRANCH_LIST] },
  MapScreen: { needs: 'any', beforeLogin: [P.MAP_PERMISSION], afterLogin: [P.MAP_PERMISSION] },
  CreditDossierManagement: anyOf(P.GET_CREDIT_DOSSIERS),
  RequestCardlessCash: anyOf(P.CARDLESS_CASH_REPORT, P.REGISTER_CARDLESS_CASH),
  ReceiptListScreen: anyOf(P.GET_RECEIPTS),
  TransferReports: EVERYBODY,
  ContactListScreen: anyOf(P.GET_CONTACT),
  DigitalSigningEnrollment: EVERYBODY,
  DigitalSigningEnrollmentSelector: EVERYBODY,
  DefineCustomerScreen: EVERYBODY,
  VirtualGiftCardScreen: anyOf(P.ISSUE_GIFT_CARD_BY_CARD, P.ISSUE_GIFT_CARD_BY_DEPOSIT),
  ChargeGiftCardScreen: anyOf(P.CHARGE_GIFT_CARD),
  GiftCardScreen: anyOf(P.ISSUE_GIFT_CARD_BY_CARD, P.ISSUE_GIFT_CARD_BY_DEPOSIT, P.CHARGE_GIFT_CARD),
  GiftCardListScreen: anyOf(P.ISSUE_GIFT_CARD_BY_DEPOSIT, P.CHARGE_GIFT_CARD),
  PayChequeMainScreen: anyOf(P.ISSUE_CHEQUE, P.TRANSFER_CHEQUE, P.ACCEPT_OR_DENY_CHEQUE),
  TransactionsSmsActivation: anyOf(
    P.CONTACT_PREMIUM_ACTIVATION,
    P.GET_CONTACT_PREMIUM_STATUS,
    P.UPDATE_MOBILE_NUMBER,
  ),
  WidgetStoreScreen: allOf(P.GENERATE_SSO_TOKEN),
};

export const ComponentPermissionTable: Rules = {
  [C.cardTransactionsButton]: {
    needs: 'any',
    beforeLogin: [P.EPAYMENT_ACCOUNT_STATEMENT],
    afterLogin: [P.EPAYMENT_ACCOUNT_STATEMENT, P.GET_BILL_STATEMENT],
  },
  [C.depositTransactionsButton]: anyOf(P.GET_BILL_STATEMENT),
  [C.changePasswordButton]: anyOf(P.CHANGE_PASSWORD),
  [C.changeSecondPasswordButton]: anyOf(P.CHANGE_SECOND_PASSWORD),
  [C.loanListItemPaymentButton]: LOAN_PAYMENT,
  [C.loanPaymentButton]: LOAN_PAYMENT,
  [C.loanListItemAutoPaymentButton]: anyOf(P.CHANGE_LOAN_AUTO_PAYMENT_DEPOSIT),
  [C.loanDetailsButton]: anyOf(P.GET_LOAN_DETAILS),
  [C.changeUsernameButton]: anyOf(P.CHANGE_USERNAME),
  [C.cardNickname]: anyOf(P.SET_CARD_NICKNAME),
  [C.depositNickname]: anyOf(P.SET_DEPOSIT_NICKNAME),
  [C.cardSecondPassword]: anyOf(P.CHANGE_CARD_SECOND_PASSWORD),
  [C.cardFirstPassword]: anyOf(P.SET_CARD_FIRST_PIN),
  [C.creditDossierPayButton]: anyOf(P.PAY_BILL),
  [C.creditDossierBillButton]: anyOf(P.GET_CREDIT_BILLS),
  [C.creditDossierBillTransactionButton]: anyOf(P.GET_CREDIT_BILL_TRANSACTIONS),
  [C.rtgsReport]: anyOf(P.GET_RTGS_REPORT),
  [C.achReport]: anyOf(P.GET_ACH_REPORT),
  [C.continuousReport]: anyOf(P.GET_CONTINUOUS_REPORT),
  [C.continuousDestinationReport]: anyOf(P.GET_CONTINUOUS_DESTINATION_REPORT),
  [C.institutionStatement]: anyOf(P.GET_INSTITUTION_STATEMENT),
  [C.getCardPayments]: anyOf(P.GET_CARD_PAYMENTS),
  [C.digitalReceipt]: anyOf(P.GET_RECEIPTS),
  [C.newChequeRequest]: anyOf(P.CHEQUE_BOOK_REQUEST),
  [C.saveAndDeleteContact]: anyOf(P.SAVE_AND_DELETE_CANTACT),
  [C.issueCheque]: anyOf(P.ISSUE_CHEQUE),
  [C.acceptOrRejectCheque]: anyOf(P.ACCEPT_OR_DENY_CHEQUE),
  [C.transferCheque]: anyOf(P.TRANSFER_CHEQUE),
  [C.smsActivation]: allOf(
    P.CONTACT_PREMIUM_ACTIVATION,
    P.GET_CONTACT_PREMIUM_STATUS,
    P.GENERATE_TICKET_FOR_MOBILE_NUMBER,
  ),
  [C.editRegisterMobileNumber]: anyOf(P.UPDATE_MOBILE_NUMBER),
  [C.inquiryChequeGiveback]: anyOf(P.INQUIRY_CHEQUE_GIVE_BACK),
  [C.inquiryTransfersChain]: anyOf(P.INQUIRY_TRANSFER_CHAIN),
  [C.inquirySignerCredit]: anyOf(P.CHEQUE_OWNER_STATUSE),
  [C.otpRequestButton]: {
    needs: 'any',
    beforeLogin: [
      P.PAYMENT_REQUEST_OTP,
      P.TRANSFER_REQUEST_OTP,
      P.NON_FINANCIAL_REQUEST_OTP,
      P.PURCHASE_REQUEST_OTP,
    ],
    afterLogin: [
      P.PAYMENT_REQUEST_OTP,
      P.TRANSFER_REQUEST_OTP,
      P.NON_FINANCIAL_REQUEST_OTP,
      P.PURCHASE_REQUEST_OTP,
    ],
  },
  [C.registerDebitCard]: allOf(P.REGISTER_DEBIT_CARD, P.REPORT_CARD_REQUEST_LIST),
  [C.revokeNamadCertificate]: allOf(P.REVOKE_NAMAD_CERTIFICATE),
};
