import { AppConfig } from '#/app/AppConfig';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { bankClock } from '#/network/bankClock';
import { ExpiryError } from '#/network/failures';
import { Services } from '#/network/Services';
import { LumoraModule } from '#/platform/certificates';
import type { BaseScreen } from '#/ui/base/BaseScreen';
import { publish } from '#/utils/events/topicBus';
import * as sheets from './certificateSheets';
import { DigitalSigningUtils } from './DigitalSigningUtils';

jest.mock('#/platform/certificates', () => ({
  LumoraModule: {
    isEnroll: jest.fn(),
    sign: jest.fn(),
    signPdf: jest.fn(),
    getUser: jest.fn(),
    logOut: jest.fn(),
  },
}));
jest.mock('./certificateSheets');
const signModal = jest.mocked(sheets.showSignModal);
const screen = { showError: jest.fn(), hideOverlayLoading: jest.fn() };
const getMap = jest.spyOn(Services, 'getCertificateAuthorityMap');
const getRawData = jest.spyOn(Services, 'generateDigitalSignatureRawData');
const answer = <T>(data: T) => ({ data, status: 200, headers: {} });

function enrol(...names: string[]): void {
  jest.mocked(LumoraModule.isEnroll).mockImplementation(async (name) => String(names.includes(name)));
}

const support = (...supportedCertificates: string[]) => {
  const configs = System.getInstance().mivoServerConfigs;
  configs.lumora = { ...configs.lumora, supportedCertificates };
};

beforeEach(() => {
  jest.clearAllMocks();
  const system = System.getInstance();
  system.screenScope = screen as unknown as BaseScreen;
  support('NAMAD', 'ETEMAD');
  AppConfig.getInstance().certificateAuthorityMap = undefined;
  getMap.mockResolvedValue(answer({ normalTransfer: ['ETEMAD', 'NAMAD', 'OTHER'] }));
  getRawData.mockResolvedValue(answer({ digitalSignatureInfo: { rawData: 'raw' } }));
  jest.mocked(LumoraModule.sign).mockImplementation(async (text, _locale, certificate) => ({
    signedText: `${certificate}:${text}`,
    signedTextWithNationalCode: `${certificate}:${text}+code`,
  }));
  jest.mocked(LumoraModule.signPdf).mockImplementation(async (documents) => documents);
  jest.mocked(LumoraModule.getUser).mockResolvedValue(HOLDER);
});

const serviceName = 'normalTransfer';
const HOLDER = { nationalCode: '0012345678', phoneNumber: '09121112233', traceId: 'trace' };

describe('sign', () => {
  test('uses the only certificate without asking, and signs the raw data that the bank gives for the operation', async () => {
    enrol('NAMAD');
    const serviceInfo = { amount: 10 };
    await expect(DigitalSigningUtils.sign({ serviceName, serviceInfo })).resolves.toBe('NAMAD:raw');
    expect(getRawData).toHaveBeenCalledWith({ serviceName, serviceInfo });
    await expect(
      DigitalSigningUtils.sign({ serviceName, rawData: 'mine', withNationalCode: true }),
    ).resolves.toBe('NAMAD:mine+code');
    expect(signModal).not.toHaveBeenCalled();
    expect(getMap).toHaveBeenCalledTimes(1);
  });

  test('lets the customer choose among several certificates, or cancel', async () => {
    enrol('NAMAD', 'ETEMAD');
    signModal.mockImplementationOnce(async ({ certificateList }) => certificateList[1]);
    await expect(DigitalSigningUtils.sign({ serviceName, rawData: 'x' })).resolves.toBe('NAMAD:x');
    signModal.mockResolvedValueOnce(undefined);
    await expect(DigitalSigningUtils.sign({ serviceName })).rejects.toMatchObject({ code: 'userCanceled' });
    expect(screen.showError).not.toHaveBeenCalled();
  });

  test('if the bank refuses a signature, only the certificate that made it is removed from the phone', async () => {
    enrol('NAMAD');
    const digitalSignature = await DigitalSigningUtils.sign({ serviceName, rawData: 'line\n"1"' });
    enrol('ETEMAD');
    const data = ['JVBERi0xLjcK'];
    const [signedContent] = await DigitalSigningUtils.signPdf({ serviceName, data });
    const refuse = (key: string, request: object) =>
      publish([key], (proof: string) => JSON.stringify(request).includes(JSON.stringify(proof)));
    const dropped = () => jest.mocked(LumoraModule.logOut).mock.calls.flat();
    refuse('insufficient_funds_error', { digitalSignature });
    refuse('digital_certificate_already_revoked_error', { revokeReason: 'ABUSE' });
    expect(dropped()).toEqual([]);
    refuse('digital_certificate_is_expired_error', { constraints: { digitalSignature } });
    expect(dropped()).toEqual(['NAMAD']);
    refuse('digital_certificate_is_revoked_error', { signedAttachmentList: [{ signedContent }] });
    expect(dropped()).toEqual(['NAMAD', 'ETEMAD']);
  });

  test.each([
    ['expireError', 23, 'expireError', ['NAMAD']],
    ['expireError', -25, 'clockError', []],
    ['biometricError', 0, 'biometricError', []],
  ])('%s on a phone whose clock is %d hours off is reported as %s', async (reason, hours, code, dropped) => {
    enrol('NAMAD');
    bankClock.heed({ date: new Date(Date.now() + hours * 3_600_000).toUTCString() });
    jest.mocked(LumoraModule.sign).mockRejectedValue({ code: reason });
    await expect(DigitalSigningUtils.sign({ serviceName, rawData: 'x' })).rejects.toMatchObject({ code });
    expect(jest.mocked(LumoraModule.logOut).mock.calls.flat()).toEqual(dropped);
  });

  const { errors } = i18n.digitalSigning;
  test.each([
    ['no certificate', () => enrol(), errors.noCertificate],
    ['no raw data', () => getRawData.mockRejectedValue(new Error()), errors.generateRawDataServiceError],
    [
      'a refusal of the phone',
      () => jest.mocked(LumoraModule.sign).mockRejectedValue({ code: 'expireError' }),
      errors.expireError,
    ],
  ])('tells the customer of %s', async (_, spoil, text) => {
    enrol('NAMAD');
    spoil();
    await expect(DigitalSigningUtils.sign({ serviceName })).rejects.toBeDefined();
    expect(screen.showError).toHaveBeenCalledWith(text);
  });
});

describe('a text with which others could pass as the certificate’s holder isn’t signed', () => {
  const outcomeOf = (signing: Promise<unknown>) =>
    signing.then(
      () => 'signed',
      (error: { code?: string }) => error.code,
    );
  const PROOF = '091200000000012345678';

  test.each([
    ['anybody', 'I agree to the terms of 2026', 'signed'],
    ['anybody', ' \n', 'signError'],
    ['anybody', PROOF, 'identityError'],
    ['anybody', 'JVBERi0xLjc0012345678', 'identityError'],
    ['anybody', 'My code is ۰۰۱۲۳۴۵۶۷۸\u200f ', 'identityError'],
    ['anybody', '091200000000099999999', 'signed'],
    ['bank', 'order 7 of 0012345678', 'signed'],
    ['bank', PROOF, 'identityError'],
    ['bank', '+989120000000\n0012345678', 'identityError'],
    ['bank', '', 'signError'],
  ] as const)('a text of %s: %j', async (writer, rawData, outcome) => {
    enrol('NAMAD');
    expect(await outcomeOf(DigitalSigningUtils.sign({ serviceName, rawData, writer }))).toBe(outcome);
    if (writer === 'anybody') {
      // A text without a `writer` is treated as if 'anybody' had written it.
      expect(await outcomeOf(DigitalSigningUtils.sign({ serviceName, rawData }))).toBe(outcome);
    } else {
      getRawData.mockResolvedValue(answer({ digitalSignatureInfo: { rawData: rawData || ' ' } }));
      expect(await outcomeOf(DigitalSigningUtils.sign({ serviceName }))).toBe(outcome);
    }
    expect(LumoraModule.sign).toHaveBeenCalledTimes(outcome === 'signed' ? 2 : 0);
  });

  test.each([
    [['JVBERi0xLjcK', 'JVBERi0xLjQK'], 'signed'],
    [['JVBERi0xLjcK', PROOF], 'signError'],
    [[''], 'signError'],
    [['JVBERi0xLjc0012345678'], 'identityError'],
  ])('signing the PDFs %j ends as %s', async (data, outcome) => {
    enrol('NAMAD');
    expect(await outcomeOf(DigitalSigningUtils.signPdf({ serviceName, data }))).toBe(outcome);
    expect(LumoraModule.signPdf).toHaveBeenCalledTimes(outcome === 'signed' ? 1 : 0);
  });

  test('the customer is asked only about documents that can be signed, and nothing is signed if he declines', async () => {
    enrol('NAMAD');
    const agree = jest.fn(async () => false);
    const data = ['JVBERi0xLjcK'];
    expect(await outcomeOf(DigitalSigningUtils.sign({ serviceName, rawData: PROOF, agree }))).toBe(
      'identityError',
    );
    expect(agree).not.toHaveBeenCalled();
    for (const signing of [
      DigitalSigningUtils.sign({ serviceName, rawData: 'Terms', agree }),
      DigitalSigningUtils.signPdf({ serviceName, data, agree }),
    ]) {
      expect(await outcomeOf(signing)).toBe('userCanceled');
    }
    expect(agree).toHaveBeenCalledTimes(2);
    expect(LumoraModule.sign).not.toHaveBeenCalled();
    expect(LumoraModule.signPdf).not.toHaveBeenCalled();
  });

  test.each([
    ['anybody', 'Terms', 'identityError'],
    ['bank', 'order 7', 'signed'],
    ['bank', '091200000000099999999', 'identityError'],
  ] as const)('a holder whom the phone can’t name: %s, %j', async (writer, rawData, outcome) => {
    enrol('NAMAD');
    jest.mocked(LumoraModule.getUser).mockRejectedValue(new Error());
    expect(await outcomeOf(DigitalSigningUtils.sign({ serviceName, rawData, writer }))).toBe(outcome);
  });
});

describe('the certificate check', () => {
  const check = async (request: object = { serviceName }) => {
    const outcomes: string[] = [];
    await DigitalSigningUtils.checkDigitalSigningCertificate({
      ...request,
      onExist: () => outcomes.push('exist'),
      onNotExist: () => outcomes.push('missing'),
      onError: () => outcomes.push('error'),
    });
    return outcomes;
  };

  test('calls exactly one of its callbacks', async () => {
    enrol('ETEMAD');
    await expect(check()).resolves.toEqual(['exist']);
    enrol();
    await expect(check()).resolves.toEqual(['missing']);
    expect(sheets.showEnrollModal).toHaveBeenCalledWith({ certificateList: ['ETEMAD', 'NAMAD'] });
    await expect(check({ allowedCertificateTypes: [], serviceName })).resolves.toEqual(['error']);
    jest.mocked(LumoraModule.isEnroll).mockRejectedValue(new Error());
    await expect(check()).resolves.toEqual(['error']);
  });

  test('requests the list of authorities again after a failure', async () => {
    enrol('ETEMAD');
    getMap.mockRejectedValueOnce(new Error());
    await expect(check()).resolves.toEqual(['error']);
    expect(screen.showError).toHaveBeenCalledTimes(1);
    // The session has expired, and the login screen already tells the customer so.
    getMap.mockRejectedValueOnce(new ExpiryError(undefined, true));
    await expect(check()).resolves.toEqual(['error']);
    expect(screen.showError).toHaveBeenCalledTimes(1);
    await expect(check()).resolves.toEqual(['exist']);
  });

  test('offers no certificate that this build doesn’t support', async () => {
    support('NAMAD');
    enrol('ETEMAD');
    await expect(check()).resolves.toEqual(['missing']);
    expect(sheets.showEnrollModal).toHaveBeenCalledWith({ certificateList: ['NAMAD'] });
  });
});
