import { type ReactNode, useRef } from 'react';
import { i18n } from '#/i18n';
import type { CardRecord } from '#/models/CardRecord';
import type { SheetProps } from '../sheets/openSheet';
import { Sheet } from '../sheets/Sheet';
import { AddCard } from './AddCard';

/** A sheet for saving another card. It closes with the saved card. */
export function AddCardModal({ sheet }: SheetProps<CardRecord>): ReactNode {
  const form = useRef<AddCard>(null);

  const start = (): void => {
    form.current?.focusOnCardNumber();
    void form.current?.paste();
  };

  return (
    <Sheet sheet={sheet} title={i18n.paymentScreen.addCard} onShow={start}>
      <AddCard ref={form} onSaveNewCard={sheet.close} />
    </Sheet>
  );
}
