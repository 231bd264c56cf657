import { Platform } from 'react-native';
import { System } from '#/app/System';
import * as sms from '#/platform/smsCodes';
import { findSmsCode, SmsCodeListener } from './SmsCodeListener';

jest.mock('#/platform/smsCodes');
const consent = jest.mocked(sms.requestSmsConsent);

beforeEach(() => {
  Platform.OS = 'android';
  System.getInstance().mivoServerConfigs.otpSmsPatterns = ['کد تأیید:', 'Code:'];
  jest.mocked(sms.canReadSmsCodes).mockReturnValue(true);
  consent.mockReset();
});

test.each([
  ['Bank\nCode: 482133\nTell nobody', '482133'],
  ['Code: 1111 کد تأیید: 2222', '2222'],
  ['كد تأييد: 482133', '482133'],
  ['Code: none Code: 482133', ''],
  ['کد تأیید: ۰۸۲۱۳۳\nتا ساعت 12:30', '082133'],
  ['Code: ٠٨٢١٣٣ until ١٢:٣٠', '082133'],
  ['Your balance is 482133', undefined],
])('the SMS %j contains the code %j', (message, code) => expect(findSmsCode(message)).toBe(code));

test('no code is found in an SMS while the app doesn’t know the words that the bank puts before a code', () => {
  System.getInstance().mivoServerConfigs.otpSmsPatterns = undefined;
  expect(findSmsCode('Code: 482133')).toBeUndefined();
});

const settle = () => new Promise((resolve) => setTimeout(resolve));

test('the customer is asked several times to share an SMS, but not endlessly', async () => {
  const codes: string[] = [];
  const listener = new SmsCodeListener((code) => codes.push(code));
  consent.mockResolvedValueOnce('Code: 1').mockResolvedValueOnce('Code: 2').mockRejectedValue(new Error());
  listener.start();
  await settle();
  expect(codes).toEqual(['1', '2']);
  expect(consent).toHaveBeenCalledTimes(5);
  listener.start();
  await settle();
  expect(consent).toHaveBeenCalledTimes(6);
});

test('an SMS that arrives after its field has closed is ignored', async () => {
  const onCode = jest.fn();
  const listener = new SmsCodeListener(onCode);
  consent.mockImplementation(async () => {
    await settle();
    return 'Code: 482133';
  });
  listener.start();
  listener.stop();
  await settle();
  await settle();
  expect(onCode).not.toHaveBeenCalled();
  expect(consent).toHaveBeenCalledTimes(1);
});

test('an SMS goes to the field that asked last, and to the previous field once that one has closed', () => {
  System.getInstance().clientFeatures.smsInputHandler = 'RETRIEVER';
  const fields = new Set<(message: string) => void>();
  jest.mocked(sms.listenToSms).mockImplementation((read) => {
    fields.add(read);
    return () => void fields.delete(read);
  });
  const receive = (code: string) => fields.forEach((read) => read(`Code: ${code}`));
  const codes: string[] = [];
  const ticket = new SmsCodeListener((code) => codes.push(`ticket ${code}`));
  const pin = new SmsCodeListener((code) => codes.push(`PIN ${code}`));
  ticket.start();
  pin.start();
  receive('1');
  ticket.start();
  receive('2');
  ticket.stop();
  receive('3');
  pin.stop();
  expect(codes).toEqual(['PIN 1', 'ticket 2', 'PIN 3']);
});
