import { AppConfig } from '#/app/AppConfig';
import { System } from '#/app/System';
import { type CertificateResult, LumoraModule } from '#/platform/certificates';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { CertificateComponent } from './CertificateComponent';

const mockListeners = new Set<(result: CertificateResult) => void>();
jest.mock('#/platform/certificates', () => ({
  LumoraModule: { isEnroll: async () => 'false', enroll: jest.fn() },
  onCertificateResult: (listener: (result: CertificateResult) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));
jest.spyOn(BaseComponent.prototype, 'showAlert').mockReturnValue();

test('if getting a certificate has failed to start, the listener of that try doesn’t receive the result of the next one', async () => {
  System.getInstance().mivoServerConfigs.lumora = {
    supportedCertificates: ['ETEMAD'],
    certificatesNeededCommission: [],
  };
  AppConfig.getInstance().certificateAuthorityMap = { getCustomerStateInquiryDetail: ['ETEMAD'] };
  const enroll = jest.mocked(LumoraModule.enroll).mockRejectedValueOnce({ code: 'authenticationFailed' });
  const onCertificateChecked = jest.fn();
  for (const times of [1, 2]) {
    new CertificateComponent({ isDefineCustomer: true, onCertificateChecked }).checkEnrollment();
    await new Promise(setImmediate);
    expect(enroll).toHaveBeenCalledTimes(times);
  }
  for (const listener of mockListeners) listener({ resultCode: -1, is_enrolled: true });
  expect(onCertificateChecked).toHaveBeenCalledTimes(1);
});

test('a second press while the bank is being asked doesn’t start getting the certificate twice', async () => {
  const enroll = jest.mocked(LumoraModule.enroll).mockClear();
  const component = new CertificateComponent({ onCertificateChecked: jest.fn() });
  component.checkEnrollment();
  component.checkEnrollment();
  await new Promise(setImmediate);
  expect(enroll).toHaveBeenCalledTimes(1);
});
