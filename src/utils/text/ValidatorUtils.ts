import { AppConfig } from '#/app/AppConfig';
import { convertNumbersToEnglish } from './digits';

/** Tests what customers type, in digits of any script, against the rules of the bank. */
export const ValidatorUtils = {
  regexValidator: (text: string, pattern: string | RegExp): boolean =>
    new RegExp(typeof pattern === 'string' ? pattern : pattern.source).test(convertNumbersToEnglish(text)),

  usernameValidator(text: string): boolean {
    const { usernameRegex, usernameMinLength, usernameMaxLength } =
      AppConfig.getInstance().usernameAndPasswordConstraints;
    const name = convertNumbersToEnglish(text);
    return (
      ValidatorUtils.regexValidator(name, usernameRegex) &&
      name.length >= usernameMinLength &&
      name.length <= usernameMaxLength &&
      /[a-z]/i.test(name) &&
      /[0-9]/.test(name)
    );
  },

  /** Checks only which characters are used. How long a password must be depends on the screen that asks for it. */
  passwordValidator: (text: string): boolean =>
    ValidatorUtils.regexValidator(text, AppConfig.getInstance().usernameAndPasswordConstraints.passwordRegex),

  sayadIdValidator: (text: string): boolean => ValidatorUtils.regexValidator(text, /^[0-9]{16}$/),
} as const;
