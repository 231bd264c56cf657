import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { PASSWORD } from '../../../../../demo-bank/castOfCustomers';
import { signAs } from '../../../../../demo-bank/testSignature';
import { amount, ORDERS, proveCard, proveMobileNumber, SAVINGS } from '../examples';
import { testOperations } from '../testOperations';

const STRANGER = '0499370899';

/** The customer's mobile number, signed with his certificate, which proves who he is. */
const signNumber = (nationalCode: string, rawData = '09121112233') => ({
  rawData,
  signature: signAs(nationalCode, rawData + nationalCode),
});

testOperations({
  'account/changeUserName': () =>
    Services.changeUsername({ currentUserName: 'demo', newUserName: 'demonstration' }),
  'account/changePassword': ORDERS['account/changePassword'],
  'account/changeUsernameAndPassword': () =>
    Services.changeUsernameAndPassword({
      currentUsername: 'demo',
      newUsername: 'demonstration',
      currentPassword: PASSWORD,
      newPassword: 'Better-5678',
    }),
  'account/changeSecondPassword': () =>
    Services.changeUserSecondPassword({ currentPassword: '87654321', newPassword: '12345678' }),
  'account/updateMobileNumber': async (app) => Services.updateMobileNumber(await proveMobileNumber(app)),
  'customers/thirdParty/signUpCustomer': () =>
    Services.signUpCustomerOrResetPassword({
      ...signNumber(User.getInstance().nationalCode ?? ''),
      username: 'demo',
      password: 'Better-5678',
      affectedChannels: [{ name: 'INTERNET_BANK' }],
    }),
  'customers/thirdParty/defineCustomer': async () => {
    const { expirationDate: expireDate, ...card } = await proveCard();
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
  'digitalSignature/confirm': async (app) => {
    const request = { customer: 'demo', amount };
    const { transactionId, rawData } = await app.control<{ transactionId: string; rawData: string }>(
      'signature',
      request,
    );
    const signature = signAs(User.getInstance().nationalCode ?? '', rawData);
    return Services.confirmDigitalSignature({ transactionId, signature, status: 'ACCEPTED' });
  },
  'digitalSignature/revokeNamadCertificate': () => Services.revokeNamadCertificate({ revokeReason: 'ABUSE' }),
  'digitalSignature/withdrawLumoraCommission': () =>
    Apis.digitalSignature.withdrawLumoraCommission({
      serviceType: 'ISSUE_NAMAD_CERTIFICATE',
      depositNumber: SAVINGS,
    }),
});
