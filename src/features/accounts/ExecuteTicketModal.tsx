import { type ReactNode, useRef, useState } from 'react';
import { i18n } from '#/i18n';
import { ConstraintsInput, Sheet, SheetButtons, type SheetProps, showError, showMistake } from '#/kit/ui';
import { OtpUtils } from '#/kit/utils';
import type { Proofs } from '#/models/PaymentInfo';
import type { TicketRequestData } from '#/security/ServiceInfo';

interface ExecuteTicketModalProps extends SheetProps {
  readonly ticketRequestData: TicketRequestData;
  /** Runs the operation with the code from the SMS. The sheet stays open for another try until the caller closes it. */
  readonly onSubmit: (proofs: Proofs) => Promise<unknown>;
}

/** Asks for the code that the bank sends by SMS before it carries out an operation. */
export function ExecuteTicketModal({
  sheet,
  ticketRequestData,
  onSubmit,
}: ExecuteTicketModalProps): ReactNode {
  const input = useRef<ConstraintsInput>(null);
  const [isBusy, setBusy] = useState(false);

  const submit = async (): Promise<void> => {
    const proofs: Proofs = input.current?.getConstraintsValues() ?? {};
    const isGenerated = input.current?.isTicketGenerated();
    if (!(await input.current?.getTicket())) {
      showMistake(i18n.changeSecondPassword.ticketInputMustBeValue);
      return;
    }
    setBusy(true);
    try {
      await onSubmit(proofs);
      if (isGenerated && !sheet.isOpen) void OtpUtils.setOtpUsageTime();
    } finally {
      setBusy(false);
    }
  };

  return (
    <Sheet
      sheet={sheet}
      title={i18n.kartabl.modals.titles.execute}
      loading={isBusy}
      buttons={
        <SheetButtons
          title={i18n.general.done}
          onPress={() => void submit()}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <ConstraintsInput
        ref={input}
        showTicket
        ticketRequestData={ticketRequestData}
        onError={(message?: string) => showError(message)}
      />
    </Sheet>
  );
}
