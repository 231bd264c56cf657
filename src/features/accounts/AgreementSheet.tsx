import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { ConfirmButtons, openSheet, Sheet, type SheetProps, TermsText } from '#/kit/ui';

interface AgreementSheetProps extends SheetProps<true> {
  readonly text: string;
  readonly confirmTitle: string;
}

const AgreementSheet = ({ sheet, text, confirmTitle }: AgreementSheetProps): ReactNode => (
  <Sheet
    sheet={sheet}
    title={i18n.changeFirstPin.agreementScreenTitle}
    buttons={<ConfirmButtons sheet={sheet} binds={false} isLabelled title={confirmTitle} />}
  >
    <TermsText text={text} />
  </Sheet>
);

/** Asks whether the customer accepts the bank's terms for an operation. For a bank without terms, `text` is empty. */
export const acceptsTerms = async (text: string, confirmTitle: string): Promise<boolean> =>
  !text || (await openSheet(AgreementSheet, { text, confirmTitle }).answer) === true;
