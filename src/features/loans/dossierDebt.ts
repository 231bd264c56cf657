import { publish } from '#/kit/ui';
import { AppConstants, Services } from '#/kit/utils';
import type { CreditDossierDebit, CreditDossierRecord } from '#/models/CreditDossier';

/** Loads the current debt of a credit card and publishes it to all components that show it. */
export async function loadDebt(dossier: CreditDossierRecord): Promise<CreditDossierDebit> {
  const { dossierNumber } = dossier;
  const { data } = await Services.getDebitDossier({ dossierNumber });
  dossier.debit = data;
  publish([AppConstants.OBSERVER_TOPICS.CREDIT_DOSSIER_AFTER_DEBIT_UPDATED], dossier);
  return data;
}

/**
 * Whether the debt is still the amount that the customer has seen. When he pays the whole debt, the bank takes whatever
 * it is at that moment.
 */
export async function isStillOwed(dossier: CreditDossierRecord, amount: string): Promise<boolean> {
  return Number((await loadDebt(dossier)).amount) === Number(amount);
}
