import { ScreensName } from '#/app/ScreensName';
import type { BaseScreen } from '#/kit/ui';
import type { ReportDescriptor } from '../reportDescriptors';

/** An earlier search, as it was sent to the bank. */
export interface SearchProps {
  readonly filteredRequestData?: Readonly<Record<string, unknown>>;
}

/** Turns a value of an earlier request back into the text of its field. */
export const readText = (value: unknown): string | undefined =>
  value === undefined || value === null || value === '' ? undefined : String(value);

/**
 * Opens a report with the results of a search.
 * @param isLastScreen "back" then leads to where the customer started, not to the search.
 */
export const openReport = (
  screen: BaseScreen,
  selectedReport: ReportDescriptor,
  filteredRequestData: SearchProps['filteredRequestData'],
  isLastScreen = false,
): void =>
  screen.navigateTo({
    screenName: ScreensName.report.details,
    title: selectedReport.title,
    isLastScreen,
    passProps: { selectedReport, filteredRequestData },
  });
