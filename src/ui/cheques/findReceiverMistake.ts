import { i18n } from '#/i18n';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { isNaturalPerson } from '#/utils/cheques/chequePeople';
import { StringUtils } from '#/utils/text/StringUtils';

/** Why somebody can't be added to the receivers of a cheque. */
export function findReceiverMistake(
  receiver: ChequeRelatedPerson,
  present: readonly ChequeRelatedPerson[],
): string | undefined {
  const { nationalId, pervasiveId } = receiver;
  if (!nationalId && !pervasiveId) return i18n.payCheque.validations.pleaseFillRequiredFields;
  if (nationalId && isNaturalPerson(receiver) && !StringUtils.nationalCodeFormat(nationalId)) {
    return i18n.exceptions.signup.invalid_national_code_number;
  }
  if (nationalId && !/^\d{1,15}$/.test(nationalId)) return i18n.cheque.nationalIdIsInvalid;
  const isPresent = present.some((one) =>
    nationalId ? one.nationalId === nationalId : one.pervasiveId === pervasiveId,
  );
  return isPresent ? i18n.cheque.nationalIdIsExist : undefined;
}
