import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { Constants } from '#/theme/Constants';

export const isNaturalPerson = ({ personalityType }: ChequeRelatedPerson): boolean =>
  personalityType === AppConstants.PERSONALITY_TYPES.ACTUAL;

function idOf(person: ChequeRelatedPerson): readonly [label: string, id: string | undefined] {
  const { nationalCode, companyRegisterId, foreignNationalCode, foreignCompanyRegisterId } =
    i18n.payCheque.chequeOwner;
  const { signerId, nationalId, pervasiveId } = person;
  const isPerson = isNaturalPerson(person);
  if (signerId) return [i18n.payCheque.signer, signerId];
  if (nationalId) return [isPerson ? nationalCode : companyRegisterId, nationalId];
  return [isPerson ? foreignNationalCode : foreignCompanyRegisterId, pervasiveId];
}

/** The ID of a person or company with its label, such as the national code. Empty if there is no ID. */
export function describePersonId(person: ChequeRelatedPerson): string {
  const [label, id] = idOf(person);
  return id ? `${label}: ${Constants.LTR_CHAR}${id}` : '';
}
