import * as calls from './transferCalls';
import { createCustomError, handleTransferPreviewErrors } from './transferErrors';
import {
  convertLocalTransferTypeToServerTransfer,
  convertServerTransferTypeToLocalType,
  getDigitalSignatureServiceName,
  getSourceAndDestinationTypeByServerTransferType,
} from './transferKinds';
import * as requests from './transferRequests';
import * as rules from './transferRules';

/** Rules and requests for transfers of money: which kind a transfer is, who may make it, and what the bank gets. */
export const TransferUtils = {
  ...rules,
  getSourceAndDestinationTypeByServerTransferType,
  convertServerTransferTypeToLocalType,
  convertLocalTransferTypeToServerTransfer,
  getDigitalSignatureServiceName,
  ...requests,
  createCustomError,
  handleTransferPreviewErrors,
  ...calls,
} as const;
