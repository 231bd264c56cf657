import type { SystemBank } from '#/app/Bank';
import { destinationOwner } from '../destinationOwner';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { get, post, postOnce } from './request';
import { smsHash } from './smsHash';

interface TextChanges {
  readonly file: { readonly hash: string; readonly content: Readonly<Record<string, string | null>> };
}

const ticketFor =
  <Name extends 'serviceInfo' | 'mobileNumber'>(name: Name) =>
  (params: Readonly<Record<Name, Fields<Name>[Name]>>) => ({ ...pick(params, name), ...smsHash() });

export interface DestinationPaymentStatus {
  /** An `AccountStatus`. */
  readonly accountStatus?: string;
  /** An `IbanErrorStatusType`. */
  readonly status?: string;
  readonly payIdRequired?: boolean;
}

/** What the bank answers when it is asked who owns a destination. */
export interface DestinationOwnerInfo {
  readonly fullName?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly bankName?: string;
  readonly paymentStatus?: DestinationPaymentStatus;
}

/** The customer, his permissions, codes by SMS, and the texts that the bank changes. */
export const customerServices = {
  getCustomerInfo: post<DestinationOwnerInfo>('customers/information').from(
    (params: Fields<'pan?' | 'depositNumber?' | 'ibanNumber?' | 'payId?'>) =>
      destinationOwner(params, 'pan', 'depositNumber', 'ibanNumber', 'payId'),
  ),
  destinationDepositInformation: post<{ payIdRequirementStatus?: string }>(
    'customers/destinationDepositInformation',
  ).fields('depositNumber'),
  convertTraditionalNumberToIban: post<{ ibanNumber?: string; fullName?: string }>(
    'customers/convertToIban',
  ).fields('depositNumber?', 'loanNumber?', 'cardPan?'),
  getIncludedBanks: get<{ list: SystemBank[] }>('customers/getBankList').fields('offset?', 'length?'),
  getCustomerBriefDetail: <Answer = object>(params: Fields<'cif?' | 'SSN?' | 'corporationId?'> = {}) =>
    get('customers/getCustomerBriefDetail').send<Answer>(pick(params, 'cif', 'SSN', 'corporationId')),
  getBankNote: get<{ note?: string }>('customers/note').empty(),

  getPermissions: (version: string | number = 'V2') =>
    get('customers/permissions').send<string[]>({ version }),
  getLanguageChangeList: (hash: string) => get('customers/resources').send<TextChanges>({ hash }),
  channelInfo: (name: string) =>
    get('customers/channelInfo').send<{ isPasswordAvailable?: boolean; username?: string }>({ name }),
  getOtpChallengeValues: get<{ otpChallengeValues?: { first?: string } }>(
    'customers/otpChallengeValues',
  ).nothing(),

  generateCheckedTicket: postOnce('customers/generateTicket').from(ticketFor('serviceInfo')),
  validateTicket: postOnce('customers/validateTicket').record<Fields<'ticket' | 'serviceInfo'>>(),
  generateTicketForEditMobileNumber: postOnce('customers/generateTicketForEditMobileNumber').from(
    ticketFor('mobileNumber'),
  ),
  generateTicketForSignupMobileUser: postOnce('customers/generateTicketForSignupMobileUser').from(
    ticketFor('mobileNumber'),
  ),
  signUpMobileUser: postOnce<{ password: string }>('customers/signUpMobileUser').fields(
    'mobileNumber',
    'ticket',
  ),
};
