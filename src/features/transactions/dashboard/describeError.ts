import { i18n } from '#/i18n';
import { ExceptionMessageResolver } from '#/kit/utils';

export const describeError = (error: unknown): string =>
  ExceptionMessageResolver.getMessage(error, 'dashboard.exceptions') ?? i18n.dashboard.exceptions.general;
