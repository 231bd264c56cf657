import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { ChequeOperation, DigitalChequeAllowedAcceptActionType } from './enumerations';

const ANSWERS: readonly string[] = [ChequeOperation.ACCEPT, ChequeOperation.REJECT];

/** Whether the cheque was written for this customer, who has neither taken nor refused it. Lists tell it otherwise. */
export const awaitsAnswer = ({
  allowedAcceptActionType: allowed,
  chequeAllowableOperations: operations = [],
}: ChequeRecord): boolean =>
  allowed === undefined
    ? operations.some((operation) => ANSWERS.includes(operation))
    : allowed === DigitalChequeAllowedAcceptActionType.ACCEPT_OR_REJECT;
