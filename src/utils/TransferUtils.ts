import * as calls from './transfer/transferCalls';
import { createCustomError, handleTransferPreviewErrors } from './transfer/transferErrors';
import {
  convertLocalTransferTypeToServerTransfer,
  convertServerTransferTypeToLocalType,
  getDigitalSignatureServiceName,
  getSourceAndDestinationTypeByServerTransferType,
} from './transfer/transferKinds';
import * as requests from './transfer/transferRequests';
import * as rules from './transfer/transferRules';

/** Everything behind a transfer of money: which kind it is, who may make it, and its way to the bank. */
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
