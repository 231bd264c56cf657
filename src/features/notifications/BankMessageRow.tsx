import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Badge, type RowPlace } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { type BankMessage, describeExpiry } from './bankMessages';
import { KartablRow } from '#/ui/messages/KartablRow';
import { MessageRow, MessageText } from '#/ui/messages/MessageRow';

interface Props {
  readonly message: BankMessage;
  readonly place: RowPlace;
  /** Whether the customer hasn't read the bank's note yet, a text that the bank shows to all customers. */
  readonly isNoteNew: boolean;
  /** Opens what the message is about. Absent if there is nothing to open. */
  readonly onPress?: () => void;
}

const EXTRACT = 60;

export function BankMessageRow({ message, place, isNoteNew, onPress }: Props): ReactNode {
  const frame = { place, onPress };
  const { general, bankNote, bpms, notificationCenter } = i18n;
  if ('note' in message) {
    return (
      <MessageRow
        {...frame}
        icon={Icons.speaker}
        title={bankNote.alertTitle}
        time={message.time}
        isNew={isNoteNew}
        badge={isNoteNew && <Badge type="info" text={general.new} />}
      >
        <MessageText>{StringUtils.summarizeText(message.note.bankNote, EXTRACT)}</MessageText>
      </MessageRow>
    );
  }
  if ('card' in message) {
    const { pan, expirationDate } = message.card;
    return (
      <MessageRow
        {...frame}
        icon={Icons.cards}
        title={`${notificationCenter.card}${StringUtils.formatCardNumber(pan)}`}
        hasNumber
      >
        <MessageText>{describeExpiry(Number(expirationDate))}</MessageText>
      </MessageRow>
    );
  }
  if ('task' in message) {
    const { title, processDefinition } = message.task;
    const { referenceNumber } = processDefinition ?? {};
    return (
      <MessageRow
        {...frame}
        icon={Icons.menuIcons.kartabl.V3}
        title={processDefinition?.title ?? title ?? ''}
        time={message.time}
      >
        <MessageText>
          {referenceNumber ? `${bpms.referenceNumberTitle}: ${referenceNumber}` : (title ?? '')}
        </MessageText>
      </MessageRow>
    );
  }
  return <KartablRow {...frame} item={message.kartabl} />;
}
