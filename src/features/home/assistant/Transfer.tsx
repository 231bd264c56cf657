import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { GeneralUtils } from '#/kit/utils';
import type { AssistantResponse, Candidate } from '#/network/services/everydayServices';
import { Candidates, type ResultProps } from './Candidates';
import { isNameless, sortCandidates } from './command';

/**
 * Continues on the app's usual screens for transfers. They ask the bank who owns the account and whether it can receive
 * money.
 */
export function openTransfer({ amount }: AssistantResponse, destination: Candidate): void {
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: ScreensName.transfer.transferDestination,
    title: i18n.transfer.transferDestinationScreenTitle,
    passProps: {
      amount: String(amount),
      currency: System.getInstance().mivoServerConfigs.currencyCode,
      destination: { type: destination.commandParameterType, value: destination.value },
      isConfirmed: !isNameless(destination),
    },
  });
}

/** Lets the customer choose who gets the money. */
export const Transfer = ({ sheet, response, retry }: ResultProps): ReactNode => (
  <Candidates
    text={response.text}
    retry={retry}
    title={i18n.assistant.choose.destinations}
    items={sortCandidates(response.destinations)}
    choosesAlone
    onItemClick={(destination) => {
      sheet.dismiss();
      openTransfer(response, destination);
    }}
  />
);
