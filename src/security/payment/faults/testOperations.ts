import { i18n } from '#/i18n';
import type { Command } from '#/network/Command';
import { getConnection } from '#/platform/connectivity';
import type { ConnectedApp } from '../../../../demo-bank/connectApp';
import {
  app,
  BUSY,
  countCalls,
  enter,
  enterBeforeEach,
  HOME,
  inTrouble,
  leave,
  logInAgain,
  mustUpdate,
  notCarriedOut,
  onItsWay,
  Place,
  press,
  read,
  readMoves,
  RECEIPT,
  soon,
  unanswered,
} from './stage';

/**
 * By the path of each operation, a function that creates an example order. It may first ask the bank for what the order
 * needs.
 */
type Operations = Readonly<Record<string, (app: ConnectedApp) => Command | Promise<Command>>>;

/** Orders whose second factors become invalid with the session, and the error message that the customer then reads. */
const TIED_TO_SESSION: Readonly<Record<string, string>> = {
  'account/updateMobileNumber': i18n.exceptions.invalid_ticket_error,
  'digitalCheque/registerDigitalCheque': i18n.exceptions.digital_signature_is_not_valid,
};

/** Operations to which a real bank may respond without a record. */
const MAY_TELL_NOTHING: readonly string[] = [
  'card/credit/payBill/do',
  'bpms/private/startProcess',
  'bpms/private/performTask',
  'bpms/public/startProcess',
  'bpms/public/performTask',
];

const isEmpty = (record: object): boolean => Object.keys(record).length === 0;

/** Tests everything that can go wrong between the press of the button and the result, for each of these operations. */
export function testOperations(operations: Operations): void {
  enterBeforeEach();

  describe.each(Object.entries(operations))('%s', (path, write) => {
    let command: Command;
    let place: Place;
    let once: object;
    let untouched: object;
    /** The bank's response to the order. */
    let record: object;

    const confirm = (at = place) => press(command, at);
    const fail = (kind: string, more: object = {}) => app.control('fault', { path, kind, ...more });

    beforeAll(async () => {
      await enter();
      command = await write(app);
      untouched = await readMoves();
      const outcome = await command.carryOut();
      record = outcome.is === 'done' ? (outcome.answer as object) : {};
      once = await readMoves();
      await leave();
      expect(once).not.toEqual(untouched);
    });
    beforeEach(async () => {
      place = new Place();
      command = await write(app);
    });

    test('refused with a reason: tells the reason, whatever the status, and the order can be confirmed again', async () => {
      const key = 'insufficient_funds_error';
      for (const status of [400, 200, 500]) {
        await fail('refuse', { key, status });
        await confirm();
        expect(read.splice(0)).toEqual([i18n.exceptions[key]]);
        expect(place).toMatchObject({ isUp: true, isLocked: false });
      }
      await confirm();
      expect(read).toEqual([RECEIPT]);
      expect(await readMoves()).toEqual(once);
    });

    test('refused because of an internal error: warns that it may have been carried out, and the order can be confirmed again', async () => {
      for (const [kind, status, moves] of [
        ['refuse', 400, untouched],
        ['broken', 500, once],
      ] as const) {
        await fail(kind, { key: BUSY, status });
        await confirm();
        expect(read.splice(0)).toEqual([inTrouble]);
        expect(place).toMatchObject({ isUp: true, isLocked: false });
        expect(await readMoves()).toEqual(moves);
      }
    });

    test.each([
      ['no response, not carried out', 'silent', { delay: 50 }, false],
      ['no response, but carried out', 'executed', { delay: 50 }, true],
      ['carried out, but the bank returns an error', 'broken', { key: 'general_error' }, true],
      ['carried out, but a gateway has given up waiting', 'broken', { status: 504 }, true],
    ])(
      '%s: the result is unknown, so the page closes and the accounts are loaded again',
      async (_, kind, more, isCarriedOut) => {
        const countLists = () => countCalls('deposit/list', 'card/list');
        const listsBefore = await countLists();
        await fail(kind, more);
        await confirm();
        expect(read).toEqual([HOME, unanswered]);
        expect(place.isUp).toBe(false);
        while ((await countLists()) < listsBefore + 2) await soon();
        expect(await readMoves()).toEqual(isCarriedOut ? once : untouched);
      },
    );

    test('slow response: if the customer leaves the page and returns, he can’t send another order, and still gets the receipt', async () => {
      await fail('late', { work: 100, delay: 100 });
      const first = confirm();
      await soon();
      place.close();
      await confirm(new Place());
      await first;
      expect(read).toEqual([i18n.general.pleaseWait, RECEIPT]);
      expect(await readMoves()).toEqual(once);
    });

    test('response without a record: the result is unknown, unless this operation may return none', async () => {
      await fail('garbled');
      await confirm();
      const isDone = isEmpty(record) || MAY_TELL_NOTHING.includes(path);
      expect(read).toEqual(isDone ? [RECEIPT] : [HOME, unanswered]);
      expect(place.isUp).toBe(false);
      expect(await readMoves()).toEqual(once);
    });

    test('response that also demands an update of the app: the result is told first', async () => {
      await fail('update');
      await confirm();
      const outcome = isEmpty(record) ? [HOME, unanswered] : [RECEIPT];
      // A response that is a list can't contain the demand for an update.
      expect(read).toEqual(Array.isArray(record) ? outcome : [...outcome, mustUpdate]);
      expect(place.isUp).toBe(false);
      expect(await readMoves()).toEqual(once);
    });

    test('pressed twice: sent once', async () => {
      await Promise.all([confirm(), confirm()]);
      expect(read).toEqual([i18n.general.pleaseWait, RECEIPT]);
      expect(await readMoves()).toEqual(once);
    });

    test('offline: tells the customer and sends nothing', async () => {
      jest.mocked(getConnection).mockResolvedValueOnce({ connected: false, type: 'none' });
      await confirm();
      expect(read).toEqual([i18n.exceptions.noConnection]);
      expect(place.isUp).toBe(true);
      expect(await readMoves()).toEqual(untouched);
    });

    test('session expired: after the new login a payment isn’t sent again, other orders are if their page is still open', async () => {
      await app.control('session/expire', {});
      await Promise.all([confirm(), logInAgain()]);
      const refusal = command.kind === 'pays' ? notCarriedOut : TIED_TO_SESSION[path];
      expect(read).toEqual([refusal ?? RECEIPT]);
      expect(await readMoves()).toEqual(refusal ? untouched : once);
    });

    test('session expired and page closed: the order isn’t sent, and the customer is told so', async () => {
      await app.control('session/expire', {});
      const order = confirm();
      await onItsWay();
      place.close();
      await Promise.all([order, logInAgain()]);
      expect(read).toEqual([notCarriedOut]);
      expect(await readMoves()).toEqual(untouched);
    });
  });
}

/**
 * Tests what can go wrong with operations for customers who haven't logged in. Each example first logs the customer out
 * and proves by his card who he is.
 */
export function testOperationsBeforeLogin(operations: Operations): void {
  enterBeforeEach();

  describe.each(Object.entries(operations))('before a login: %s', (path, write) => {
    let command: Command;
    let untouched: object;

    beforeEach(async () => {
      command = await write(app);
      untouched = await readMoves();
    });

    test.each([
      ['no response and not carried out: the result is unknown, and the page closes', 'silent', {}, false],
      ['carried out without a response', 'executed', {}, true],
      ['carried out, but the bank returns an error', 'broken', {}, true],
      [
        'carried out, but the bank reports an internal error: the customer is warned',
        'broken',
        { key: BUSY },
        true,
        [inTrouble],
      ],
    ])('%s', async (_, kind, more, isCarriedOut, told = [HOME, unanswered]) => {
      await app.control('fault', { path, kind, delay: 50, ...more });
      await press(command);
      expect(read).toEqual(told);
      const moves = await readMoves();
      if (isCarriedOut) expect(moves).not.toEqual(untouched);
      else expect(moves).toEqual(untouched);
    });

    test('pressed twice: sent once', async () => {
      await Promise.all([press(command), press(command)]);
      expect(read).toEqual([i18n.general.pleaseWait, RECEIPT]);
      expect(await countCalls(path)).toBe(1);
    });

    test('session expired: the bank no longer knows who he is, and nothing is carried out', async () => {
      await app.control('session/expire', {});
      await press(command);
      expect(read).toEqual([i18n.exceptions.incomplete_request_error]);
      expect(await readMoves()).toEqual(untouched);
    });
  });
}
