import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { User } from '#/models/User';
import type { Command } from '#/network/Command';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { ConnectedApp } from '../../../../demo-bank/connectApp';
import { carryOut, type OrderPlace } from '../carryOut';
import { Order, type OrderDetails } from '../Order';

/* What tests of orders share: a customer at a demo bank, what he reads, and what his orders change there. */

export const { integratedReceipt: RECEIPT } = ScreensName;
export const HOME = 'home';

const texts = i18n.paymentScreen;
export const { notCarriedOut } = texts;
export const unanswered = `${texts.unanswered} ${texts.mayBeDone}`;
export const inTrouble = `${texts.bankInTrouble} ${texts.mayBeDone}`;
export const { force_update_error: mustUpdate } = i18n.exceptions;

/** The key of the bank's internal error. */
export const BUSY = 'server_busy_error';

/** The app, connected to a demo bank that is new in each test. */
export let app: ConnectedApp;
/** All messages that the customer reads, and the names of the pages that open. */
export const read: string[] = [];

/** How often the page for a new login has opened. */
let logins: number;
let cif: string | undefined;
let choicesBefore: string;

/** The customer's passwords, PINs and standing orders, which don't appear in the bank's books. */
const readChoices = async (): Promise<string> =>
  JSON.stringify(await app.control('choices', { customer: cif }));

export async function enter(): Promise<void> {
  app = await ConnectedApp.open();
  await app.logIn('demo');
  ({ cif } = User.getInstance());
  choicesBefore = await readChoices();
  read.length = 0;
  logins = 0;
  const page = new BaseScreen({});
  page.navigateTo = ({ screenName }) =>
    void (screenName === ScreensName.loginModal ? logins++ : read.push(screenName));
  page.navigationPop = () => void read.push(HOME);
  page.overrideCurrentScope();
}

export async function leave(): Promise<void> {
  app.bank.checkLedger();
  await app.close();
}

/** Lets each test of a file begin with the customer "demo", logged in at a new bank. */
export function enterBeforeEach(): void {
  beforeAll(() => {
    jest.spyOn(Navigation, 'showOverlay').mockImplementation(async ({ passProps }) => {
      const { title, message } = passProps as { title?: string; message?: string };
      read.push(message ?? title ?? '');
      return '';
    });
  });
  beforeEach(enter);
  afterEach(leave);
}

/**
 * All that the customer's orders have changed at the bank: movements by account, cards, processes, cheques and so on.
 */
export async function readMoves(): Promise<object> {
  const choices = await readChoices();
  const [moves, cheques, cards, { standing }, processes, ibans, approvals, gifts] = await Promise.all([
    app.control<object>('moves'),
    app.control<object>('cheques'),
    app.control<object[]>('cards'),
    app.control<{ standing: { source: string; amount: unknown }[] }>('transfers'),
    app.control<{ id: string }[]>('processes'),
    app.control<string[]>('ibans'),
    app.control<object[]>('approvals'),
    app.control<object[]>('gifts'),
  ]);
  return {
    ...moves,
    ...cheques,
    ...(choices !== choicesBefore && { choices }),
    ...(cards.length > 0 && { cards }),
    ...(standing.length > 0 && { standing: standing.map(({ source, amount: sum }) => [source, sum]) }),
    ...(ibans.length > 0 && { ibans }),
    ...(approvals.length > 0 && { approvals }),
    ...(gifts.length > 0 && { gifts }),
    ...(processes.length > 0 && { processes: processes.map(({ id }) => id) }),
  };
}

/** How many requests the bank has received for these operations. */
export const countCalls = async (...paths: readonly string[]): Promise<number> =>
  (await app.control<{ url: string }[]>('log')).filter(({ url }) =>
    paths.some((path) => url.split('?')[0] === `/bank/${path}`),
  ).length;

/** The sheet or page on which the order is confirmed. */
export class Place implements OrderPlace {
  isUp = true;
  isLocked = false;
  isOpen = () => this.isUp;
  lock = () => void (this.isLocked = true);
  hold = () => undefined;
  unlock = () => void (this.isLocked = false);
  close = () => void (this.isUp = false);
}

export type OrderOptions = Partial<OrderDetails<unknown>>;

/** Confirms an order that shows a receipt. */
export const press = (
  command: Command,
  place: OrderPlace = new Place(),
  details: OrderOptions = {},
): Promise<void> =>
  carryOut(() => new Order(command, { receipt: () => ({}) as IntegratedReceiptProps, ...details }), place);

export const soon = () => new Promise((resolve) => setTimeout(resolve, 50));
/** Resolves when an order has been sent, but before the bank can have responded. */
export const onItsWay = () => new Promise((resolve) => setImmediate(resolve));

export async function untilLoginOpens(): Promise<void> {
  while (logins === 0) await soon();
}

export async function logInAgain(): Promise<void> {
  await untilLoginOpens();
  await app.renew('demo');
  sessionRecovery.finish();
}
