import { ScreensName } from '#/app/ScreensName';
import { Services } from '#/network/Services';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { showFailure } from '../overlays/notices';

/** A step of a process that waits for the customer. */
export interface UserTask {
  readonly id: string;
  readonly title?: string | null;
  readonly creationDate?: number;
  readonly processDefinition?: { readonly title?: string | null; readonly referenceNumber?: string };
}

/** Opens the step's form over the present screen, once the bank has described it. */
export async function openUserTask({ id, processDefinition }: UserTask): Promise<void> {
  const screen = GeneralUtils.getCurrentScreen();
  try {
    const { data } = await Services.processTaskParametersAfterLogin<object>(id);
    // The customer didn't wait: nothing may open over where he is now.
    if (!screen || GeneralUtils.getCurrentScreen() !== screen) return;
    screen.navigateTo({
      screenName: ScreensName.bpms,
      title: processDefinition?.title ?? '',
      isLastScreen: true,
      passProps: { processStartTaskParameters: { ...data, id }, isTask: true },
    });
  } catch (error) {
    showFailure(error);
  }
}
