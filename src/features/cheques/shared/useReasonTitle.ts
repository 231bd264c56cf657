import { useEffect, useState } from 'react';
import { TransferUtils } from '#/kit/utils';
import { Transfer, type TransferReason } from '#/models/Transfer';

const titleOf = (code: TransferReason['code'] | undefined): string | undefined =>
  Transfer.getInstance().getReasonTitleByCode(code)?.description;

/** What a cheque is for. The bank's list of reasons is asked for once in a session. */
export function useReasonTitle(code: TransferReason['code'] | undefined): string | undefined {
  const [, redraw] = useState(false);
  useEffect(() => {
    if (code === undefined || Transfer.getInstance().reasons) return;
    // Without the list the cheque still says all that matters.
    TransferUtils.reasonsList().then(
      () => redraw(true),
      () => undefined,
    );
  }, [code]);
  return titleOf(code);
}
