import { i18n } from '#/i18n';
import { Exceptions } from '#/network/Exceptions';
import { isUnanswered } from '#/network/failures';
import { ServiceCallError } from '#/network/ServiceCallError';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { showError, showFailure } from '../overlays/notices';
import { showOutcome } from './OutcomeSheet';

interface Unanswered {
  readonly unknown?: string;
  /** By then the form compares with credentials that may be gone. */
  readonly leave?: () => void;
}

/**
 * Why a user name or a password was not replaced. Wrong credentials are those that were to be replaced, not those of
 * a login. Without an answer the new ones may be valid already: who tries the old ones too often is locked out.
 */
export function tellRefusedChange(
  error: unknown,
  wrongCredentials: string,
  {
    unknown = i18n.login.unknownIfChanged,
    leave = () => GeneralUtils.getCurrentScreen()?.navigationPop(),
  }: Unanswered = {},
): void {
  const isOurs = error instanceof ServiceCallError;
  if (isOurs && isUnanswered(error)) {
    void showOutcome(false, unknown).then(leave);
    return;
  }
  if (isOurs && error.message === Exceptions.InvalidCredentialsException) showError(wrongCredentials);
  else showFailure(error);
}
