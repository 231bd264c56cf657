import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { Order } from '#/kit/ui';
import { DigitalSigningUtils } from '#/kit/utils';
import { Command } from '#/network/Command';
import { ExpiryError } from '#/network/failures';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { ConsentLock } from './ConsentLock';

const showOverlay = jest.spyOn(Navigation, 'showOverlay') as jest.Mock;
const send = jest.fn();
const writeOrder = () => new Order(new Command('binds', send), { onDone: () => undefined });

beforeEach(() => {
  jest.clearAllMocks();
  showOverlay.mockResolvedValue('');
  send.mockResolvedValue({ data: {} });
});

const signature = { serviceName: 'changeCardFirstPin', serviceInfo: {} };

async function confirm(constraints?: readonly string[], needsAllProofs = false, meanwhile = () => {}) {
  const lock = createRef<ConsentLock>();
  render(<ConsentLock ref={lock} />);
  let answer = () => {};
  const preview = () =>
    new Promise<{ data: object }>((resolve) => (answer = () => resolve({ data: { constraints } })));
  const serviceInfo = { type: 'INAUGURATE_DEPOSIT', source: { type: 'DEPOSIT' } } as const;
  const order = { preview, serviceInfo, writeOrder, needsAllProofs, signature };
  await act(async () => void lock.current?.carryOut(order));
  // Ignore the loading overlay that was shown while the bank was asked.
  showOverlay.mockClear();
  meanwhile();
  await act(async () => answer());
}

const { service_error: notNow, general_error: failed } = i18n.exceptions;

test.each<[string, readonly string[] | undefined, boolean, number, object[]]>([
  ['no second factor: the order is sent at once', [], true, 1, []],
  [
    'a code from an SMS: the customer is asked for it',
    ['ticket', 'secondPassword'],
    true,
    0,
    [{ serviceInfo: expect.anything() }],
  ],
  ['a second factor that the app lacks: the order is sent without it', ['secondPassword'], false, 1, []],
  [
    'a second factor that the app lacks, for an order that needs all of them: an error is shown',
    ['secondPassword'],
    true,
    0,
    [{ title: notNow }],
  ],
  ['second factors that could not be loaded: an error is shown', undefined, false, 0, [{ message: failed }]],
])('the bank demands %s', async (_, constraints, needsAllProofs, sent, shown) => {
  await confirm(constraints, needsAllProofs);
  expect(send).toHaveBeenCalledTimes(sent);
  expect(showOverlay.mock.calls.map(([{ passProps }]) => passProps)).toMatchObject(shown);
});

test('if the session expires while the bank is asked which second factors it wants, the customer is told that nothing was done, even after the page has closed', async () => {
  const lock = createRef<ConsentLock>();
  render(<ConsentLock ref={lock} />);
  let expire = () => {};
  const preview = () =>
    new Promise<never>((_, reject) => (expire = () => reject(new ExpiryError(undefined, true))));
  const serviceInfo = { type: 'CHANGE_CARD_FIRST_PIN', source: { type: 'CARD' } } as const;
  await act(async () => void lock.current?.carryOut({ preview, serviceInfo, writeOrder }));
  showOverlay.mockClear();
  screen.unmount();
  await act(async () => expire());
  expect(showOverlay.mock.lastCall[0].passProps.title).toBe(i18n.paymentScreen.notCarriedOut);
  expect(send).not.toHaveBeenCalled();
});

test.each([
  ['then the order is sent', false, 1, []],
  ['if the session expires, he is told that nothing was done', true, 0, [i18n.paymentScreen.notCarriedOut]],
])('the page is covered while the customer signs; %s', async (_, isExpired, sent, shown) => {
  jest
    .spyOn(DigitalSigningUtils, 'checkDigitalSigningCertificate')
    .mockImplementation(async ({ onExist }) => onExist?.());
  let finish = () => {};
  const signed = new Promise<string>((resolve, reject) => {
    finish = () => (isExpired ? reject(new ExpiryError()) : resolve('signed'));
  });
  jest.spyOn(DigitalSigningUtils, 'sign').mockReturnValue(signed);
  await confirm(['digitalSignature']);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  jest.spyOn(sessionRecovery, 'isAskingForLogin').mockReturnValue(isExpired);
  await act(async () => finish());
  expect(send).toHaveBeenCalledTimes(sent);
  expect(showOverlay.mock.calls.map(([{ passProps }]) => passProps.title)).toEqual(shown);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test("after the customer has left the page, he isn't asked for the code from the SMS and no order is sent", async () => {
  await confirm([], false, () => screen.unmount());
  await confirm(['ticket'], false, () => screen.unmount());
  expect([send.mock.calls, showOverlay.mock.calls]).toEqual([[], []]);
});
