import type { ScreenName } from '#/app/ScreenProps';
import { i18n } from '#/i18n';
import { type BaseScreen, showWarning } from '#/kit/ui';
import { Exceptions } from '#/network/Exceptions';
import { isRefusal, ServiceCallError } from '#/network/ServiceCallError';
import { isRoadForgotten } from './RoadSession';

/** Whether the bank no longer knows who the visitor is. In a new session it refuses with various errors. */
const hasForgotten = (error: unknown): boolean =>
  isRefusal(error, Exceptions.InvalidSessionException, 'incomplete_request_error') ||
  (error instanceof ServiceCallError && isRoadForgotten());

/**
 * Returns to the first step when the bank no longer knows who the visitor is. False when it refused for another reason.
 */
export function sendBack(screen: BaseScreen, error: unknown, firstStep: ScreenName): boolean {
  if (!hasForgotten(error)) return false;
  screen.navigationPopTo(firstStep);
  showWarning(i18n.login.proveIdentityAgain);
  return true;
}
