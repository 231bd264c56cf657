import { GeneralUtils } from '#/kit/utils';

export const openPage = (screenName: string, title: string, passProps: object): void =>
  GeneralUtils.getCurrentScreen()?.navigateTo({ screenName, title, passProps });
