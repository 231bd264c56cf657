import { Platform } from 'react-native';
import { System } from '#/app/System';
import { LumoraModule } from '#/platform/certificates';
import type { CertificateType } from './CertificateType';

const language = (): string | undefined =>
  System.getInstance().themeConfig.localeSetting.currentLocale?.slice(0, 2);

/** Calls the phone's certificate module, with parameters and results converted to the app's own types. */
export const LumoraBridge = {
  authenticate: (nationalCode: string): Promise<void> => LumoraModule.authenticate(language(), nationalCode),

  enroll(
    certificate: CertificateType | undefined,
    infoDto: string,
    commissionToken: string | null,
    defineCustomer: boolean,
  ): Promise<void> {
    const isOtpReadonly = defineCustomer && Boolean(System.getInstance().clientFeatures.smsInputIsReadonly);
    const rest = Platform.OS === 'android' ? ([isOtpReadonly] as const) : [];
    return LumoraModule.enroll(language(), certificate, infoDto, commissionToken, defineCustomer, ...rest);
  },

  isEnroll: async (certificate: CertificateType): Promise<boolean> =>
    (await LumoraModule.isEnroll(certificate)) === 'true',

  async sign(rawData: string, withNationalCode: boolean, certificate: CertificateType): Promise<string> {
    const signed = await LumoraModule.sign(rawData, language(), certificate);
    return withNationalCode ? signed.signedTextWithNationalCode : signed.signedText;
  },

  signPdf: async (data: readonly string[], certificate: CertificateType): Promise<string[]> =>
    JSON.parse(await LumoraModule.signPdf(JSON.stringify(data), language(), certificate)) as string[],

  getUser: () => LumoraModule.getUser(),
  getPublicKey: () => LumoraModule.getPublicKey(),
  logOut: (certificate: CertificateType): Promise<void> => LumoraModule.logOut(certificate),
} as const;
