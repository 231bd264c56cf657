import type { ScreenOpening } from '#/app/CurrentScreen';
import { GeneralUtils } from '#/kit/utils';

export const openPage = (page: ScreenOpening): void => GeneralUtils.getCurrentScreen()?.navigateTo(page);
