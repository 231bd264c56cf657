import { ScreensName } from '#/app/ScreensName';
import type { BaseScreen } from '#/kit/ui';
import type { ReportDescriptor } from '../reportDescriptors';

/** An earlier search, as it went to the bank. */
export interface SearchProps {
  readonly filteredRequestData?: Readonly<Record<string, unknown>>;
}

/** Amounts and numbers come back as they were typed. */
export const readText = (value: unknown): string | undefined =>
  value === undefined || value === null || value === '' ? undefined : String(value);

/** Shows what was searched for; from a last screen the customer goes back to where he began. */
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
