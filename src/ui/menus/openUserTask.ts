import { ScreensName } from '#/app/ScreensName';
import { Services } from '#/network/Services';
import { isAnswered } from '#/network/ServiceCallError';
import type { UserTask } from '#/network/services/processServices';
import { GeneralUtils } from '#/utils/GeneralUtils';

/**
 * Loads a step of a bank process and opens its form. Returns false if the bank refuses, since the step may have been
 * completed elsewhere.
 */
export async function openUserTask({ id, processDefinition }: UserTask): Promise<boolean> {
  const screen = GeneralUtils.getCurrentScreen();
  try {
    const { data } = await Services.processTaskParametersAfterLogin(id);
    // The customer has gone to another screen while the step was loading, so don't open anything there.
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
