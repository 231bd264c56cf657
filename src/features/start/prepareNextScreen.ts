import type { ScreenName } from '#/app/ScreenProps';
import { prepareEncryption } from '#/network/Networking';
import { Navigation } from '#/platform/navigation';
import { getCurrentTimezone } from '#/utils/dates/timeZoneName';

/** What needs no answer of the bank is done while the logo moves. The customer's settings must hold by then. */
export function prepareNextScreen(name: ScreenName): void {
  prepareEncryption();
  getCurrentTimezone('SHORT');
  void Navigation.preload([name]);
}
