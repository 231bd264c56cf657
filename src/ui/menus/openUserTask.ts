import { ScreensName } from '#/app/ScreensName';
import { Services } from '#/network/Services';
import { isAnswered } from '#/network/ServiceCallError';
import type { UserTask } from '#/network/services/processServices';
import { GeneralUtils } from '#/utils/GeneralUtils';

/**
 * Opens the step's form over the present screen, once the bank has described it. False when the bank refuses: the
 * step may have been done elsewhere.
 */
export async function openUserTask({ id, processDefinition }: UserTask): Promise<boolean> {
  const screen = GeneralUtils.getCurrentScreen();
  try {
    const { data } = await Services.processTaskParametersAfterLogin(id);
    // The customer didn't wait: nothing may open over where he is now.
    if (!screen || GeneralUtils.getCurrentScreen() !== screen) return true;
    screen.navigateTo({
      screenName: ScreensName.bpms,
      title: processDefinition?.title ?? '',
      isLastScreen: true,
      passProps: { processStartTaskParameters: { ...data, id }, isTask: true },
    });
    return true;
  } catch (error) {
    screen?.showFailure(error);
    return !isAnswered(error);
  }
}
