import { SessionModel } from './SessionModel';

export interface TransferReason {
  readonly code: string | number;
  readonly description: string;
}

export class Transfer extends SessionModel {
  reasons?: readonly TransferReason[];

  getReasonTitleByCode(code: TransferReason['code'] | undefined): TransferReason | undefined {
    return this.reasons?.find((reason) => reason.code === code);
  }
}
