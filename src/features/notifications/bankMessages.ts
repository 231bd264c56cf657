import { i18n } from '#/i18n';
import { DateUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { KartablItem } from '#/models/KartablItem';
import type { UserTask } from '#/network/services/processServices';

/** The bank's note to all customers, as the home screen passes it on. */
export interface NoteHandover {
  readonly bankNote: string;
  /** When this phone first received the bank's note. */
  readonly creationDate?: string;
  readonly navigateToBankNoteScreen: () => void;
}

export type BankMessage = { readonly key: string; readonly time: number } & (
  | { readonly note: NoteHandover }
  | { readonly card: CardRecord }
  | { readonly task: UserTask }
  | { readonly kartabl: KartablItem }
);

interface Sources {
  readonly notes: readonly NoteHandover[];
  readonly cards: readonly CardRecord[];
  readonly tasks: readonly UserTask[];
  readonly kartabls: readonly KartablItem[];
}

/** Sorts all messages, newest first. Those without a date get the current time. */
export function arrangeMessages({ notes, cards, tasks, kartabls }: Sources): BankMessage[] {
  const now = DateUtils.now().getTime();
  const messages: BankMessage[] = [
    ...notes
      .filter(({ bankNote }) => bankNote)
      .map((note) => ({
        key: 'note',
        time: note.creationDate ? new Date(note.creationDate).getTime() : now,
        note,
      })),
    ...cards.map((card) => ({ key: `card ${card.pan}`, time: now, card })),
    ...tasks.map((task) => ({ key: `task ${task.id}`, time: task.creationDate ?? now, task })),
    ...kartabls.map((kartabl) => ({
      key: `kartabl ${kartabl.kartablId}`,
      time: kartabl.creationDate ?? now,
      kartabl,
    })),
  ];
  return messages.sort((one, other) => other.time - one.time);
}

export function describeExpiry(expirationDate: number, now?: number): string {
  const days = DateUtils.getDaysUntil(expirationDate, now);
  const { expireRemainDate, expired } = i18n.notificationCenter;
  return (days >= 0 ? expireRemainDate : expired).replace('{0}', String(Math.abs(days)));
}
