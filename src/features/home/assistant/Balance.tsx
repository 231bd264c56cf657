import { type ReactNode, useEffect } from 'react';
import { i18n } from '#/i18n';
import { ErrorMessage, Loader, publish } from '#/kit/ui';
import { AccountUtils, AppConstants, BalanceUtils, CardUtils, DepositUtils, StringUtils } from '#/kit/utils';
import type { Candidate } from '#/network/services/everydayServices';
import { Navigation } from '#/platform/navigation';
import { BOTTOM_TABS_ID, TAB_IDS } from '#/ui/base/bottomTabs';
import { useAccounts } from '#/utils/accounts/useAccounts';
import { Candidates, type ResultProps } from './Candidates';
import { sortCandidates } from './command';

/** The account's balance; `undefined` if it is zero, or if the account isn't known. */
function balanceOf({ commandParameterType: type, value }: Candidate): string | undefined {
  const account =
    type === 'CARD' ? CardUtils.getCardItemByPan(value) : DepositUtils.getDepositObjectByDepositNumber(value);
  return account?.balance
    ? StringUtils.formatAmountWithCurrency(account.balance, account.balanceCurrency)
    : undefined;
}

/** The balances of the accounts that the customer has asked for. */
export function Balance({ sheet, response, retry }: ResultProps): ReactNode {
  const { deposits } = useAccounts();
  useEffect(() => BalanceUtils.keepFresh(), []);
  if (!deposits.initialized) {
    if (!deposits.error) return <Loader loading />;
    return (
      <ErrorMessage
        message={i18n.assistant.error.depositListNotLoaded}
        onTrayAgainPress={() => void AccountUtils.loadMissing()}
      />
    );
  }
  const sources = sortCandidates(response.sources);
  const ofType = (type: string) => sources.filter((source) => source.commandParameterType === type);

  const choose = ({ commandParameterType: tab, value }: Candidate): void => {
    sheet.dismiss();
    Navigation.mergeOptions(BOTTOM_TABS_ID, { bottomTabs: { currentTabId: TAB_IDS.CARD_AND_DEPOSIT } });
    publish([AppConstants.OBSERVER_TOPICS.SNAP_TO_CARD_OR_DEPOSIT_SLIDER], {
      tab,
      item: tab === 'CARD' ? { pan: value } : { depositNumber: value },
    });
  };

  return (
    <Candidates
      text={response.text}
      retry={retry}
      items={[...ofType('DEPOSIT'), ...ofType('CARD')]}
      detailOf={balanceOf}
      onItemClick={choose}
    />
  );
}
