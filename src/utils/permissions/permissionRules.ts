import { ComponentNames as C } from './ComponentNames';
import { Permissions as P } from './Permissions';

export interface PermissionRule {
  /** Whether every listed permission is needed, or any one of them. An empty list lets everybody pass. */
  readonly needs: 'all' | 'any';
  readonly beforeLogin: readonly string[];
  readonly afterLogin: readonly string[];
}

type Rules = Readonly<Record<string, PermissionRule | undefined>>;

/** By the names that server menu items resolve to. */
export const MenuPermissionTable: Rules = {
  OtpLoginScreen: { needs: 'any', beforeLogin: [], afterLogin: [] },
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
  AutomateTransferListScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.AUTO_TRANSFER, P.ACH_AUTO_TRANSFER],
  },
  PolPayScreen: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [P.POL_PAY_IBAN_LIST, P.POL_PAY_ACTIVE_OR_DEACTIVE],
  },
  CardManagement: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CARDS] },
  DepositManagement: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_DETAIL_ACCOUNT_LIST] },
  AccountInfoScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CARDS, P.GET_DETAIL_ACCOUNT_LIST] },
  BpmsScreen: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [
      P.GET_PROCESS_TASK_PARAMETERS,
      P.PERFORM_TASK,
      P.GET_USER_TASKS,
      P.START_PROCESS_INSTANCE,
      P.GET_PROCESS_START_TASK_PARAMETERS,
    ],
  },
  InboxScreen: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [P.GET_USER_TASKS, P.GET_PROCESS_TASK_PARAMETERS, P.PERFORM_TASK],
  },
  WidgetWebViewScreen: { needs: 'all', beforeLogin: [], afterLogin: [P.GENERATE_SSO_TOKEN] },
  BankNoteScreen: { needs: 'any', beforeLogin: [], afterLogin: [] },
  LoanManagement: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.GET_LOAN_LIST, P.PAY_LOAN, P.EPAYMENT_PAY_LOAN_BY_CARD, P.ACH_TRANSFER],
  },
  LoanPayScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.PAY_LOAN, P.EPAYMENT_PAY_LOAN_BY_CARD, P.ACH_TRANSFER],
  },
  DepositRate: { needs: 'any', beforeLogin: [], afterLogin: [] },
  CalculateIban: { needs: 'any', beforeLogin: [], afterLogin: [] },
  KartablListScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_KARTABLS] },
  SignableKartablListScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_SIGNABLE_KARTABLS] },
  ChequeManagementMenu: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [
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
    ],
  },
  NewChequeManagement: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [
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
    ],
  },
  PaymentServicesScreen: {
    needs: 'any',
    beforeLogin: [P.GET_PAYMENT_SERVICES],
    afterLogin: [P.GET_PAYMENT_SERVICES],
  },
  BranchListScreen: { needs: 'any', beforeLogin: [P.GET_BRANCH_LIST], afterLogin: [P.GET_BRANCH_LIST] },
  MapScreen: { needs: 'any', beforeLogin: [P.MAP_PERMISSION], afterLogin: [P.MAP_PERMISSION] },
  CreditDossierManagement: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CREDIT_DOSSIERS] },
  RequestCardlessCash: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.CARDLESS_CASH_REPORT, P.REGISTER_CARDLESS_CASH],
  },
  ReceiptListScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_RECEIPTS] },
  TransferReports: { needs: 'any', beforeLogin: [], afterLogin: [] },
  ContactListScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CONTACT] },
  DigitalSigningEnrollment: { needs: 'any', beforeLogin: [], afterLogin: [] },
  DigitalSigningEnrollmentSelector: { needs: 'any', beforeLogin: [], afterLogin: [] },
  DefineCustomerScreen: { needs: 'any', beforeLogin: [], afterLogin: [] },
  VirtualGiftCardScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.ISSUE_GIFT_CARD_BY_CARD, P.ISSUE_GIFT_CARD_BY_DEPOSIT],
  },
  ChargeGiftCardScreen: { needs: 'any', beforeLogin: [], afterLogin: [P.CHARGE_GIFT_CARD] },
  GiftCardScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.ISSUE_GIFT_CARD_BY_CARD, P.ISSUE_GIFT_CARD_BY_DEPOSIT, P.CHARGE_GIFT_CARD],
  },
  GiftCardListScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.ISSUE_GIFT_CARD_BY_DEPOSIT, P.CHARGE_GIFT_CARD],
  },
  PayChequeMainScreen: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.ISSUE_CHEQUE, P.TRANSFER_CHEQUE, P.ACCEPT_OR_DENY_CHEQUE],
  },
  TransactionsSmsActivation: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.CONTACT_PREMIUM_ACTIVATION, P.GET_CONTACT_PREMIUM_STATUS, P.UPDATE_MOBILE_NUMBER],
  },
  WidgetStoreScreen: { needs: 'all', beforeLogin: [], afterLogin: [P.GENERATE_SSO_TOKEN] },
};

export const ComponentPermissionTable: Rules = {
  [C.cardTransactionsButton]: {
    needs: 'any',
    beforeLogin: [P.EPAYMENT_ACCOUNT_STATEMENT],
    afterLogin: [P.EPAYMENT_ACCOUNT_STATEMENT, P.GET_BILL_STATEMENT],
  },
  [C.depositTransactionsButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_BILL_STATEMENT] },
  [C.changePasswordButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHANGE_PASSWORD] },
  [C.changeSecondPasswordButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHANGE_SECOND_PASSWORD] },
  [C.loanListItemPaymentButton]: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [
      P.GET_LOAN_DETAILS,
      P.PAY_LOAN,
      P.EPAYMENT_CUSTOMER_INFORMATION,
      P.EPAYMENT_PAY_LOAN_BY_CARD,
      P.IS_LOAN_FOR_CUSTOMER,
    ],
  },
  [C.loanPaymentButton]: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [
      P.GET_LOAN_DETAILS,
      P.PAY_LOAN,
      P.EPAYMENT_CUSTOMER_INFORMATION,
      P.EPAYMENT_PAY_LOAN_BY_CARD,
      P.IS_LOAN_FOR_CUSTOMER,
    ],
  },
  [C.loanListItemAutoPaymentButton]: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.CHANGE_LOAN_AUTO_PAYMENT_DEPOSIT],
  },
  [C.loanDetailsButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_LOAN_DETAILS] },
  [C.changeUsernameButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHANGE_USERNAME] },
  [C.cardNickname]: { needs: 'any', beforeLogin: [], afterLogin: [P.SET_CARD_NICKNAME] },
  [C.depositNickname]: { needs: 'any', beforeLogin: [], afterLogin: [P.SET_DEPOSIT_NICKNAME] },
  [C.cardSecondPassword]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHANGE_CARD_SECOND_PASSWORD] },
  [C.cardFirstPassword]: { needs: 'any', beforeLogin: [], afterLogin: [P.SET_CARD_FIRST_PIN] },
  [C.creditDossierPayButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.PAY_BILL] },
  [C.creditDossierBillButton]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CREDIT_BILLS] },
  [C.creditDossierBillTransactionButton]: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.GET_CREDIT_BILL_TRANSACTIONS],
  },
  [C.rtgsReport]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_RTGS_REPORT] },
  [C.achReport]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_ACH_REPORT] },
  [C.continuousReport]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CONTINUOUS_REPORT] },
  [C.continuousDestinationReport]: {
    needs: 'any',
    beforeLogin: [],
    afterLogin: [P.GET_CONTINUOUS_DESTINATION_REPORT],
  },
  [C.institutionStatement]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_INSTITUTION_STATEMENT] },
  [C.getCardPayments]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_CARD_PAYMENTS] },
  [C.digitalReceipt]: { needs: 'any', beforeLogin: [], afterLogin: [P.GET_RECEIPTS] },
  [C.newChequeRequest]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHEQUE_BOOK_REQUEST] },
  [C.saveAndDeleteContact]: { needs: 'any', beforeLogin: [], afterLogin: [P.SAVE_AND_DELETE_CANTACT] },
  [C.issueCheque]: { needs: 'any', beforeLogin: [], afterLogin: [P.ISSUE_CHEQUE] },
  [C.acceptOrRejectCheque]: { needs: 'any', beforeLogin: [], afterLogin: [P.ACCEPT_OR_DENY_CHEQUE] },
  [C.transferCheque]: { needs: 'any', beforeLogin: [], afterLogin: [P.TRANSFER_CHEQUE] },
  [C.smsActivation]: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [
      P.CONTACT_PREMIUM_ACTIVATION,
      P.GET_CONTACT_PREMIUM_STATUS,
      P.GENERATE_TICKET_FOR_MOBILE_NUMBER,
    ],
  },
  [C.editRegisterMobileNumber]: { needs: 'any', beforeLogin: [], afterLogin: [P.UPDATE_MOBILE_NUMBER] },
  [C.inquiryChequeGiveback]: { needs: 'any', beforeLogin: [], afterLogin: [P.INQUIRY_CHEQUE_GIVE_BACK] },
  [C.inquiryTransfersChain]: { needs: 'any', beforeLogin: [], afterLogin: [P.INQUIRY_TRANSFER_CHAIN] },
  [C.inquirySignerCredit]: { needs: 'any', beforeLogin: [], afterLogin: [P.CHEQUE_OWNER_STATUSE] },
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
  [C.registerDebitCard]: {
    needs: 'all',
    beforeLogin: [],
    afterLogin: [P.REGISTER_DEBIT_CARD, P.REPORT_CARD_REQUEST_LIST],
  },
  [C.revokeNamadCertificate]: { needs: 'all', beforeLogin: [], afterLogin: [P.REVOKE_NAMAD_CERTIFICATE] },
};
