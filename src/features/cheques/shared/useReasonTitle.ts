import { useEffect, useState } from 'react';
import { TransferUtils } from '#/kit/utils';
import { Transfer, type TransferReason } from '#/models/Transfer';

const titleOf = (code: TransferReason['code'] | undefined): string | undefined =>
  Transfer.getInstance().getReasonTitleByCode(code)?.description;

/** The name of a cheque's reason. The bank's list of reasons is loaded once in a session. */
export function useReasonTitle(code: TransferReason['code'] | undefined): string | undefined {
  const [, redraw] = useState(false);
  useEffect(() => {
    if (code === undefined || Transfer.getInstance().reasons) return;
    // If the list can't be loaded, the cheque is shown without its reason.
    TransferUtils.reasonsList().then(
      () => redraw(true),
      () => undefined,
    );
  }, [code]);
  return titleOf(code);
}
