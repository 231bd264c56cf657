import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { userEnrollmentDetails, defineCustomerInformation, inaugurateDeposit, commissionInfo } =
  ScreensName.defineCustomer;

export const onboardingScreens: ScreenTable = {
  [userEnrollmentDetails]: async () => (await import('./UserEnrollmentDetails')).UserEnrollmentDetails,
  [defineCustomerInformation]: async () =>
    (await import('./DefineCustomerInformationScreen')).DefineCustomerInformationScreen,
  [inaugurateDeposit]: async () => (await import('./InaugurateDepositScreen')).InaugurateDepositScreen,
  [commissionInfo]: async () => (await import('./CommissionInfoScreen')).CommissionInfoScreen,
};
