import { AppConstants } from '#/app/AppConstants';
import { buildConfig } from '#/platform/buildConfig';
import { getInfo } from '#/utils/customer/customerInformation';
import { Networking } from '../Networking';
import type { Fields } from '../fields';
import { get, post, sessionCookie } from './request';

/** Places on the map. There are none when the bank has no news of them, or no places at all. */
export interface Markers {
  readonly hash?: string;
  readonly content?: readonly Readonly<Record<string, unknown>>[];
}

/** Contacts, favourite menus, branches, maps, widgets, the assistant and crash reports. */
export const everydayServices = {
  getContacts: post<{ totalRecordCount?: number; contacts: unknown[] }>('contact/list').from(
    ({ length }: { readonly length: number | string }) => ({ length: parseInt(String(length), 10) }),
  ),
  /** Without `contactId` it adds a contact; with nothing but name and `contactId` it removes one. */
  saveAndDeleteContact:
    post('contact/save').record<
      Fields<'name' | 'lastName?' | 'mobile?' | 'email?' | 'contactId?' | 'contactInfos?'>
    >(),
  getFavorite: post<{ favoriteList?: unknown[] }>('favorite/list').record<Fields<'category'>>(),
  saveAndDeleteFavorite: post('favorite/save').record<Fields<'category' | 'version' | 'layout'>>(),

  branchList: post<{ branches: unknown[]; totalRecordCount?: number }>('branch/list').fields(
    'length',
    'offset',
    'searchText?',
    'showVisitableBranches?',
    'currency?',
    'isForInauguration?',
    'depositType?',
  ),
  getMapBranchList: get<Markers>('map/branch').fields('hash?'),
  getMapAtmList: get<Markers>('map/atm').fields('hash?'),

  getWidgetList: get<{ widgets: unknown[] }>('widget/widgetList').nothing(),
  getJwtTokenClientId: post<{ jwt: string }>('widget/jwtTokenClientId').fields('clientId'),
  assistantGenerateCommand: post<{ commandType?: string }>('assistant/generateCommand').from(
    ({ base64Voice, text }: Fields<'base64Voice?' | 'text?'>) =>
      base64Voice ? { base64Voice } : text ? { text } : {},
  ),

  async uploadCrashlyticsError(filename: string, path: string): Promise<unknown> {
    const part = { name: 'crashlytics', filename, type: 'file', data: path } as const;
    const headers = { ...sessionCookie(), UserId: await storedCustomer() };
    return Networking.upload('crashlytics/error', headers, [part]);
  },
};

async function storedCustomer(): Promise<string> {
  const { MOBILE_BANK, OTP } = await getInfo();
  const section = buildConfig.APP_TYPE === AppConstants.APP_TYPE.MOBILE_BANK ? MOBILE_BANK : OTP;
  return section?.BANK?.cif || 'general';
}
