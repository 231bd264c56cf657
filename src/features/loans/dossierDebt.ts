import { publish } from '#/kit/ui';
import { AppConstants, Services } from '#/kit/utils';
import type { CreditDossierDebit, CreditDossierRecord } from '#/models/CreditDossier';

/** Asks what is owed now, and tells all who show it. */
export async function loadDebt(dossier: CreditDossierRecord): Promise<CreditDossierDebit> {
  const { dossierNumber } = dossier;
  const { data } = await Services.getDebitDossier({ dossierNumber });
  dossier.debit = data;
  publish([AppConstants.OBSERVER_TOPICS.CREDIT_DOSSIER_AFTER_DEBIT_UPDATED], dossier);
  return data;
}

/** The bank takes whatever is owed by then: the customer must have seen the sum that it is now. */
export async function isStillOwed(dossier: CreditDossierRecord, amount: string): Promise<boolean> {
  return Number((await loadDebt(dossier)).amount) === Number(amount);
}
