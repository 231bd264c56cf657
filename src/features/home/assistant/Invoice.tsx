import { type ReactNode, useState } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { showError } from '#/kit/ui';
import { CardUtils, DepositUtils, GeneralUtils } from '#/kit/utils';
import type { Candidate } from '#/network/services/everydayServices';
import { Candidates, type ResultProps } from './Candidates';
import { sortCandidates } from './command';

function titleFor(sources: readonly Candidate[]): string {
  const { card_deposit: either, card, deposit, item } = i18n.assistant.choose;
  const has = (type: string) => sources.some((source) => source.commandParameterType === type);
  if (has('CARD')) return has('DEPOSIT') ? either : card;
  return has('DEPOSIT') ? deposit : item;
}

/** Lets the customer choose the account whose statement he has asked for. */
export function Invoice({ sheet, response, retry }: ResultProps): ReactNode {
  const [sources] = useState(() => sortCandidates(response.sources));

  const choose = ({ commandParameterType: type, value }: Candidate): void => {
    const depositNumber = type === 'CARD' ? CardUtils.getCardItemByPan(value)?.depositNumber : value;
    if (!depositNumber) {
      showError(i18n.general.error, i18n.assistant.error.invalidSourceForTransaction);
      return;
    }
    sheet.dismiss();
    GeneralUtils.getCurrentScreen()?.navigateTo({
      screenName: ScreensName.accountInfo.transactionsScreen,
      title: i18n.accountInfoScreen.depositTransactions,
      passProps: {
        depositNumber,
        currency:
          DepositUtils.getDepositObjectByDepositNumber(depositNumber)?.currency ??
          System.getInstance().mivoServerConfigs.currencyCode,
      },
    });
  };

  return (
    <Candidates
      text={response.text}
      retry={retry}
      title={titleFor(sources)}
      items={sources}
      choosesAlone
      onItemClick={choose}
    />
  );
}
