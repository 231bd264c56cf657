import { GeneralUtils } from '#/kit/utils';

/** Covers the app until the bank has answered. */
export async function askBank<Answer>(question: Promise<Answer>): Promise<Answer> {
  const screen = GeneralUtils.getCurrentScreen();
  screen?.showOverLayLoading();
  try {
    return await question;
  } finally {
    screen?.hideOverlayLoading();
  }
}
