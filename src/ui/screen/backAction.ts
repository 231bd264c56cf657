import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import type { TopBarActionButton } from './TopBarButton';

/** Points back, whichever way the customer reads. */
export const backIcon = (): string => {
  const { left, right } = Icons.generalMedium;
  return GeneralUtils.isRtl() ? right : left;
};

/** To the step before, on sheets that have several. */
export const backAction = (onPress: () => void): TopBarActionButton => ({
  icon: backIcon(),
  tooltip: i18n.general.back,
  onPress,
});
