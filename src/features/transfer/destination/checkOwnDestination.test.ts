import { i18n } from '#/i18n';
import { CardModel } from '#/models/CardModel';
import type { CardRecord } from '#/models/CardRecord';
import { DepositModel } from '#/models/DepositModel';
import type { DepositRecord } from '#/models/DepositRecord';
import { logInAs } from '#/testing/logInAs';
import { checkOwnDestination } from './checkOwnDestination';

const texts = i18n.transfer.validation;

function own(cards: Partial<CardRecord>[], deposits: Partial<DepositRecord>[]): void {
  logInAs('1');
  const slot = { initialized: true, error: null };
  CardModel.getInstance().userCards = { ...slot, data: cards as CardRecord[] };
  DepositModel.getInstance().depositList = { ...slot, data: deposits as DepositRecord[] };
}

const card: Partial<CardRecord> = { pan: 'card', cif: '1', type: 'DEBIT', balanceCurrency: 'IRR' };
const open = { depositNumber: 'open', canBeDestination: true, currency: 'IRR' };

test.each<[string, 'CARD' | 'DEPOSIT' | 'IBAN', string, Partial<CardRecord>, string | undefined]>([
  ['an own deposit', 'DEPOSIT', 'open', {}, undefined],
  ['a deposit that can’t receive money', 'DEPOSIT', 'shut', {}, texts.depositCanNotBeDestination],
  ['a deposit in dollars', 'DEPOSIT', 'dollars', {}, texts.destinationDepositCurrencyIsNotValid],
  ['a stranger’s deposit', 'DEPOSIT', 'other', {}, undefined],
  ['an own card', 'CARD', 'card', { depositCanBeDestination: true }, undefined],
  ['a card whose deposit can’t receive money', 'CARD', 'card', {}, texts.cardCanNotBeDestination],
  [
    'a card in dollars',
    'CARD',
    'card',
    { depositCanBeDestination: true, balanceCurrency: 'USD' },
    texts.destinationCardCurrencyIsNotValid,
  ],
  ['a saved card of somebody else', 'CARD', 'card', { cif: undefined }, undefined],
  ['an IBAN', 'IBAN', 'IR1', {}, undefined],
])('whether money can be sent to %s', (_, type, number, changes, expected) => {
  const deposits = [
    open,
    { ...open, depositNumber: 'shut', canBeDestination: false },
    { ...open, depositNumber: 'dollars', currency: 'USD' },
  ];
  own([{ ...card, ...changes }], deposits);
  expect(checkOwnDestination(type, number, 'IRR')).toBe(expected);
});

test('before the deposits are loaded, a debit card is accepted as destination', () => {
  own([card], []);
  expect(checkOwnDestination('CARD', 'card', 'IRR')).toBeUndefined();
});
