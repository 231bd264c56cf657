import type { ReactNode } from 'react';
import { i18n, textOf } from '#/i18n';
import { fact, LinkButton } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { CashRequest } from '#/network/services/paymentServices';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { amountFact, factIfAny } from '#/ui/facts/facts';
import { RecordPanel } from '#/ui/facts/RecordPanel';

interface Props {
  readonly request: CashRequest;
  readonly onCancel: (request: CashRequest) => void;
  readonly onSendAgain: (request: CashRequest) => void;
}

const formatTime = (time?: number): string =>
  DateUtils.toLocaleDate(time, DateUtils.withClearYear(DateUtils.Formats.simpleDateAndTime2));

/** A request for cash, with the buttons for what can still be done about it. */
export function CashRequestItem({ request, onCancel, onSendAgain }: Props): ReactNode {
  const texts = i18n.cardlessCash;
  const { title, referenceId, amount, currency, status, receiverMobileNumber, depositNumber } = request;
  const isUsable = status === 'REGISTERED' && (request.expirationDate ?? 0) > DateUtils.now().getTime();
  return (
    <RecordPanel
      heading={title ?? ''}
      badge={{ text: textOf(texts.statusList, status) || status, color: Colors.cardlessCash[status] }}
      facts={[
        amountFact(texts.registeredAmount, amount, currency),
        fact(texts.referenceId, referenceId),
        factIfAny(texts.receiverMobileNumber, receiverMobileNumber),
        factIfAny(texts.registerDate, formatTime(request.registrationDate)),
        factIfAny(texts.expireDate, formatTime(request.expirationDate)),
        fact(i18n.accountInfoScreen.depositNumber, depositNumber),
        amountFact(texts.withdrawalAmount, request.withdrawalAmount ?? 0, currency),
      ]}
      actions={
        <>
          <LinkButton
            icon={Icons.generalMedium.close}
            title={texts.cancelRequest}
            isDanger
            disabled={!isUsable}
            onPress={() => onCancel(request)}
          />
          <LinkButton
            icon={Icons.generalMedium.send}
            title={texts.sendAgain}
            disabled={!isUsable || !receiverMobileNumber}
            onPress={() => onSendAgain(request)}
          />
        </>
      }
    />
  );
}
