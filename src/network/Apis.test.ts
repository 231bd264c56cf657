import { logInAs } from '#/testing/logInAs';
import { LoginApi } from './apis/LoginApi';
import { Apis } from './Apis';
import { Command } from './Command';
import { Networking } from './Networking';

const answer = { data: {}, status: 200, headers: {} };
const headers = { Cookie: 'session=1' };

let get: jest.SpyInstance;
let post: jest.SpyInstance;

beforeEach(() => {
  get = jest.spyOn(Networking, 'get').mockResolvedValue(answer);
  post = jest.spyOn(Networking, 'post').mockResolvedValue(answer);
  logInAs('77', { cookie: 'session=1' });
});

afterEach(() => jest.restoreAllMocks());

function sent(): unknown[] {
  const [method, call] = get.mock.calls[0] ? ['GET', get.mock.calls[0]] : ['POST', post.mock.calls[0]];
  const [path, payload, headers] = call;
  return [method, path, payload, headers()];
}

/** Each row: operation, method, path. "*" means that the caller's record is sent, "{}" an empty one. */
const PLAIN = `
  login.signin.loginWithFaceAuthentication POST login/signin/loginWithFaceAuthentication *
  otp.proposeOneTimePassword POST otp/proposeOneTimePassword *
  otp.activateOneTimePassword POST otp/activateOneTimePassword *
  giftCard.getCategoriesAndTexts POST giftCard/getCategoriesAndTexts {}
  giftCard.getConfig POST giftCard/getConfig {}
  giftCard.issueNewVirtualGiftCardByCard POST giftCard/issueNewCard/payByCard *
  giftCard.issueNewVirtualGiftCardByDeposit POST giftCard/issueNewCard/payByDeposit *
  giftCard.getPurchasedGiftCardList POST giftCard/purchasedCardsReport *
  giftCard.getGiftCardDetails POST giftCard/getGiftCardDetails *
  giftCard.generateNewToken POST giftCard/updateMobileAndTokenInfo *
  giftCard.regenerateGiftCardToken POST giftCard/regenerateToken *
  card.list POST card/list {}
  card.chargeCard POST card/chargeCard *
  card.reportCardRequestList POST card/reportCardRequestList *
  card.registerDebitCard POST card/registerDebitCard *
  card.registerCardReplicationRequest POST card/registerCardReplicationRequest *
  card.setCardFirstPinPreview GET card/setCardFirstPin/preview {}
  card.changeCardFirstPinPreview GET card/changeCardFirstPin/preview {}
  card.unblockCardPreview GET card/unblockCard/preview {}
  card.setCardFirstPin POST card/setCardFirstPin/do *
  card.changeCardFirstPin POST card/changeCardFirstPin/do *
  card.unblockCard POST card/unblockCard/do *
  card.registerDebitCardPreview GET card/registerDebitCardPreview {}
  card.registerCardReplicationPreview GET card/registerCardReplicationRequestPreview {}
  card.getChargeCardAmountLimit POST card/getChargeCardAmountLimit *
  card.getMultiPurposeCards POST card/getMultiPurposeCards *
  card.getCardAccountsDetail POST card/getCardAccountsDetail *
  card.getChangeSecondPinConstraints POST card/changeSecondPin/preview {}
  deposit.list POST deposit/list *
  deposit.liteList GET deposit/list/lite {}
  deposit.favorite GET deposit/favorite {}
  deposit.save POST deposit/favorite/save *
  notification.deactivateAutoExtend POST notification/mobileBank/deactivateAutoExtend *
  notification.getPushNotificationPublicKey POST notification/mobileBank/getPushNotificationPublicKey {}
  notification.registerMobileBankToken POST notification/mobileBank/registerToken *
  customer.getCustomerDetail GET customers/getCustomerDetail {}
  customer.getProvinces POST customers/getProvinces *
  customer.getCities POST customers/getCities *
  customer.getBirthCertificateDomains POST customers/getBirthCertificateDomains *
  customer.getEducationGrades POST customers/getEducationGrades *
  pfm.yearlyReport POST pfm/report/yearly *
  cardlessCash.register POST cardlessCash/registerCardlessCash *
  cheque.sheetsList POST cheque/sheets/list *
  cheque.blockCheque POST cheque/sheets/block *
  cheque.removeCheque POST cheque/removeAmount *
  cheque.chequeBookList GET cheque/list *
  cheque.transferChequeList POST cheque/transferList *
  cheque.registerChequeBook POST cheque/register *
  cheque.registerChequeAmount POST cheque/registerAmount *
  cheque.availableChequeBookSheets GET cheque/sheets/availableCount *
  digitalCheque.issueCheque POST digitalCheque/issueCheque *
  digitalCheque.relapseCheque POST digitalCheque/relapseCheque *
  digitalCheque.chequeOwnerStatus POST digitalCheque/chequeOwnerStatus *
  digitalCheque.transferCheque POST digitalCheque/transferCheque *
  digitalCheque.rejectChequeGiveback POST digitalCheque/rejectChequeGiveback *
  digitalCheque.givebackCheque POST digitalCheque/givebackCheque *
  digitalCheque.clearOrConsignCheque POST digitalCheque/clearOrConsignCheque *
  digitalCheque.rejectChequeTransfer POST digitalCheque/rejectChequeTransfer *
  digitalCheque.acceptOrRejectCheque POST digitalCheque/acceptOrRejectCheque *
  digitalCheque.inquiryChequeTransfer POST digitalCheque/inquiryChequeTransfer *
  digitalCheque.inquiryChequeByIssuer POST digitalCheque/inquiryChequeByIssuer *
  digitalCheque.inquiryChequeByHolder POST digitalCheque/inquiryChequeByHolder *
  digitalCheque.inquiryChequeGiveback POST digitalCheque/inquiryChequeGiveback *
  digitalCheque.inquiryTransfersChain POST digitalCheque/inquiryTransfersChain *
  digitalCheque.registerDigitalCheque POST digitalCheque/registerDigitalCheque *
  digitalCheque.generateChequeSignData POST digitalCheque/generateSignatureForDigitalCheque *
  digitalCheque.getUserReceivedCheques POST digitalCheque/getUserReceivedCheques {}
  digitalCheque.inquiryChequeReceiversName POST digitalCheque/inquiryChequeReceiversName *
  digitalSignature.getLumoraCommission POST digitalSignature/getLumoraCommission *
  digitalSignature.withdrawLumoraCommission POST digitalSignature/withdrawLumoraCommission *
  transfer.inquiryAllowedReasons POST transfers/inquiryAllowedReasons *
  transfer.activeBanks GET transfers/depositToIban/pol/activeBanks {}
  transfer.getAutoTransferList POST report/transfer/continuous/transferList *
  transfer.getAutoTransferListPdf POST report/transfer/continuous/transferListPdf *
  transfer.getAchAutoTransferListPdf POST report/transfer/achTransfersPdf *
  transfer.getAchAutoTransferDetailsPdf POST report/transfer/achPdf *
  transfer.getDepositAutoTransferDetailsPdf POST report/transfer/continuous/transferDetailsPdf *
  transfer.getAutoTransferDetail POST report/transfer/continuous/transferDetails *
  transfer.achCancelTransaction POST transfers/ach/cancelTransaction *
  transfer.disableTransfer POST transfers/continuous/disable *
  polpay.list POST polPay/getIbanList *
  polpay.activeOrDeactive POST polPay/activeOrDeactivatePolPay *
  PaymentBillServices.addToFavorite POST payments/bill/favorite/save *
  PaymentBillServices.addToFavoriteByGroup POST payments/bill/favorite/saveBillsGroup *
  PaymentBillServices.removeFavoriteBill POST payments/bill/favorite/remove *
  PaymentBillServices.favoriteBillList POST payments/bill/favorite/list *
  account.inaugurateDeposit POST deposit/inaugurateDeposit *
  account.getCustomerSignatures POST deposit/getCustomerSignatures {}
  account.getDepositForInaugurationList POST deposit/getDepositForInaugurationList *
  account.getSourceAccountList POST transfers/getSourceAccountList *
  account.inaugurateDepositPreview POST deposit/inaugurateDepositPreview {}
  account.resetPassword POST account/resetPassword *
  report.getAutoAchTransferList POST report/transfer/achTransfers *
  report.getAutoAchTransferDetail POST report/transfer/ach *
`;

const rows = PLAIN.trim()
  .split('\n')
  .map((line) => line.trim().split(' '));

test.each(rows)('%s sends %s %s', async (name = '', method, path, payload) => {
  const operation = name
    .split('.')
    .reduce<unknown>((group, key) => (group as Record<string, unknown>)[key], Apis) as (
    ...args: unknown[]
  ) => unknown;
  const record = { any: 'field' };
  const result = await operation(...(payload === '*' ? [record] : []));
  if (result instanceof Command) await result.carryOut();
  expect(sent()).toEqual([method, path, payload === '*' ? record : {}, headers]);
});

const body = () => JSON.parse(JSON.stringify(post.mock.calls[0][1]));

test('a request for a card’s first PIN goes to the path for its service type, and the caller’s record stays unchanged', async () => {
  const request = { serviceType: 'UNBLOCK_CARD', pan: '1', pin: '2', cvv2: '3' } as const;
  await Apis.card.cardFirstPinPreview(request);
  await Apis.card.cardFirstPin(request).carryOut();
  expect(get.mock.calls[0].slice(0, 2)).toEqual(['card/unblockCard/preview', {}]);
  expect(post.mock.calls[0].slice(0, 2)).toEqual(['card/unblockCard/do', { pan: '1', pin: '2', cvv2: '3' }]);
  expect(request.serviceType).toBe('UNBLOCK_CARD');
});

test('a request to become a customer sends only the fields that the current step needs, and those of a card only if there is one', async () => {
  const wish = {
    rawData: '0912',
    signature: 's',
    depositType: 800,
    depositBranchCode: '120',
    inaugurationAmount: 5,
    activateSmsStatus: false,
    issueCardStatus: false,
    jobCode: '1',
  };
  await Apis.customer
    .defineCustomerV2({ ...wish, customerState: 'SIGN_UP', pin: '2', traceId: 't' })
    .carryOut();
  expect(body()).toEqual({
    authentication: { rawData: '0912', signature: 's' },
    inaugurateDeposit: { depositType: 800, depositBranchCode: '120', inaugurationAmount: 5 },
    activateSmsStatus: false,
    issueCard: { issueCardStatus: false },
    traceId: 't',
  });
  post.mockClear();
  await Apis.customer.defineCustomerV2({ ...wish, customerState: 'CREATE_CUSTOMER', pan: '6219' }).carryOut();
  expect(body()).toMatchObject({ createCustomer: { jobCode: '1' }, cardInfo: { pan: '6219' } });
});

test('documents to sign are requested for the last thirty days unless the filter has other dates', async () => {
  await Apis.kartabl.getSignableKartablList({ title: 't', toDate: 5 });
  const { fromDate, ...rest } = body();
  expect(rest).toEqual({ title: 't', toDate: 5 });
  expect((Date.now() - Date.parse(fromDate)) / 86_400_000).toBeCloseTo(30, 0);
});

test('SMS packages are ordered for the customer who is logged in', async () => {
  await Apis.notification.activatePacket({ packetId: 1, contactCode: 'another' } as never).carryOut();
  expect(body()).toEqual({ packetId: 1, contactType: 'CUSTOMER', contactCode: '77' });
});

test('a sync of gift-card pictures drops those that the bank has deleted and adds new ones at the end', async () => {
  const picture = (imageId: string, file = 'old') => ({ imageId, file });
  post.mockResolvedValue({
    ...answer,
    data: { deletedImageIds: ['1', '9'], newImageFiles: [picture('1', 'new')] },
  });
  const held = [picture('1'), picture('2')];
  expect(await Apis.giftCard.syncImages(held)).toEqual([picture('2'), picture('1', 'new')]);
  expect(held).toHaveLength(2);
});

test('LoginApi.login sends the cookie of the open session and is never repeated', async () => {
  await LoginApi.login({ username: 'user', password: 'secret' });
  const body = { username: 'user', password: 'secret', type: 'usernamePassword' };
  expect(sent()).toEqual(['POST', 'login/signin', body, headers]);
  expect(post.mock.calls[0][3]).toBe('never');
});
