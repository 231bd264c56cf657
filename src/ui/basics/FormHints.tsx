import type { ReactNode } from 'react';
import { AppConfig } from '#/app/AppConfig';
import { i18n } from '#/i18n';
import { replacePlaceholders } from '#/utils/text/masks';
import { HintList } from './HintRowItem';

interface FormHintsProps {
  readonly hints: Readonly<Record<string, string>>;
  /** The minimum and the maximum length of the user name or password, which the hints mention. */
  readonly limits: readonly [number, number];
}

const FormHints = ({ hints, limits }: FormHintsProps): ReactNode => (
  <HintList hints={Object.values(hints).map((hint) => replacePlaceholders(hint, ...limits))} />
);

const getRules = () => AppConfig.getInstance().usernameAndPasswordConstraints;

/** The bank's rules for a new user name. */
export function UsernameHints({ isNumeric = false }: { readonly isNumeric?: boolean }): ReactNode {
  const { usernameMinLength, usernameMaxLength } = getRules();
  const { changeDefaultUsername, telephoneRules } = i18n.changeUserPassInFirstLogin;
  const hints = isNumeric
    ? { minAndMax: changeDefaultUsername.minAndMax, telephoneRules }
    : changeDefaultUsername;
  return <FormHints hints={hints} limits={[usernameMinLength, usernameMaxLength]} />;
}

interface PasswordHintsProps {
  /**
   * The minimum length of the password, if the bank has a special one for the channel, such as mobile or internet
   * banking.
   */
  readonly minLength?: number;
  readonly isNumeric?: boolean;
}

/** The bank's rules for a new password. */
export function PasswordHints({ minLength, isNumeric = false }: PasswordHintsProps): ReactNode {
  const { passwordMinLength, passwordMaxLength } = getRules();
  const { changeDefaultPassword, telephoneRules } = i18n.changeUserPassInFirstLogin;
  const hints = isNumeric
    ? { ...changeDefaultPassword, originalPasswordRules: telephoneRules }
    : changeDefaultPassword;
  return <FormHints hints={hints} limits={[minLength || passwordMinLength, passwordMaxLength]} />;
}
