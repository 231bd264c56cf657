import { ScreensName } from '#/app/ScreensName';
import { i18n, type TextGroup } from '#/i18n';
import { isNobodysNews } from '#/network/failures';
import { Navigation } from '#/platform/navigation';
import { ExceptionMessageResolver } from '#/utils/errors/ExceptionMessageResolver';
import { joinButtons, type Place, pointOutMistake } from '../inputs/formFields';
import { IN_APP_NOTIFICATION_TYPES, type NotificationType } from './overlayConfigs';
import { OverlayOptions } from './overlayOptions';

export interface NoticeProps {
  readonly title?: string;
  readonly message?: string;
  readonly type: NotificationType;
  /** What it must not hide. */
  readonly below?: Place;
  /** Another one each time something is told: a notice that only moves is not spoken again. */
  readonly telling?: number;
}

const NOTICE_ID = 'InAppNotif';
const { ERROR, SUCCESS, WARNING } = IN_APP_NOTIFICATION_TYPES;

/** So soon after a notice a step still belongs to it: it tells why the customer is led away. */
const SAME_MOMENT = 300;

/** Whoever opens another page so long after good news has read it. */
const READ = 1200;

interface Standing {
  /** It speaks of the page in front alone, as a mistake does. */
  readonly isBound: boolean;
  readonly isGood?: boolean;
  readonly since: number;
}

/** What was told last; it may have gone by itself meanwhile. */
let standing: Standing | undefined;

const isOlderThan = (age: number): boolean =>
  standing !== undefined && performance.now() - standing.since > age;

let count = 0;

/** How many notices have come up: who has just caused one must not put the next in its place. */
export const countNotices = (): number => count;

/** One notice at a time: while one is up, the next only changes its text, colour and sign. */
function showNotice(notice: NoticeProps, keepsPlace = false): void {
  count++;
  const isBound = notice.type === ERROR || notice.type === WARNING;
  standing = { isBound, isGood: notice.type === SUCCESS, since: performance.now() };
  void Navigation.showOverlay({
    id: NOTICE_ID,
    name: ScreensName.overlays.inAppNotification,
    passProps: { ...(!keepsPlace && { below: undefined }), ...notice, telling: count },
    options: OverlayOptions.notice(),
  });
}

/** For news that no longer holds. */
export function hideNotice(): void {
  standing = undefined;
  void Navigation.dismissOverlay(NOTICE_ID);
}

/** How often it is looked whether a notice has gone, in milliseconds. */
const LOOK = 200;

/** For what can wait until the notice that is up has been read. */
export async function whenRead(): Promise<void> {
  while (Navigation.isOpen(NOTICE_ID)) await new Promise((resolve) => setTimeout(resolve, LOOK));
}

/** For news that means nothing on the next page. */
export const bindNotice = (): void => void (standing = { isBound: true, since: performance.now() });

/** For good news: over it, a mistake would read as if it had come to nothing. */
export function clearMistake(): void {
  if (standing?.isBound) hideNotice();
}

/** For whoever leads the customer on: a mistake that he has left behind must not stand over what comes next. */
export function forgetMistake(): void {
  if (isOlderThan(SAME_MOMENT)) clearMistake();
}

/** For whoever opens another page, whose tabs and first lines no older news may cover. */
export function forgetOldNews(): void {
  forgetMistake();
  if (standing?.isGood && isOlderThan(READ)) hideNotice();
}

export const showInfo = (title?: string, message?: string): void =>
  showNotice({ title, message, type: IN_APP_NOTIFICATION_TYPES.INFO });

export const showSuccess = (title?: string, message?: string): void =>
  showNotice({ title, message, type: IN_APP_NOTIFICATION_TYPES.SUCCESS });

export const showWarning = (title?: string, message?: string): void =>
  showNotice({ title, message, type: IN_APP_NOTIFICATION_TYPES.WARNING });

export const showError = (title?: string, message?: string): void =>
  showNotice({
    title,
    message: title ? message : message || i18n.exceptions.general_error,
    type: IN_APP_NOTIFICATION_TYPES.ERROR,
  });

/** For news about a field, which stays in sight. */
export function keepClearOf(place: Promise<Place | undefined>): void {
  const shown = standing;
  // The customer may have put it right while the page scrolled, or have read other news since.
  void place
    .then((field) => field && joinButtons(field))
    .then((below) => shown && standing === shown && Navigation.updateProps(NOTICE_ID, { below }));
}

/** For what a field doesn't take. */
export function showMistakeAt(place: Promise<Place | undefined>, text: string): void {
  // The same mistake told again stays beside its field.
  showNotice({ title: i18n.general.error, message: text, type: ERROR }, true);
  keepClearOf(place);
}

/** What a form lacks, and the name of the field to blame when that isn't the first one that lacks something. */
export type Mistake = readonly [text: string, fieldName?: string];

/**
 * For what the customer has to put right before he can go on. The field that he knows by this name is pointed out, or
 * without one the first that lacks something.
 */
export const showMistake = (text: string, fieldName?: string): void =>
  showMistakeAt(pointOutMistake(fieldName), text);

/** For what a call has failed with. What still waited for the bank when the customer logged out is nobody's news. */
export function showFailure(error: unknown, section?: TextGroup): void {
  if (!isNobodysNews(error)) showError('', ExceptionMessageResolver.getMessage(error, section));
}
