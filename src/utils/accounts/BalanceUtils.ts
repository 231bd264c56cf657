import { DepositModel } from '#/models/DepositModel';
import { SessionManager } from '#/network/SessionManager';
import { askForBalances } from '../deposits/depositList';
import { missBalances, nextQuestion, receiveBalances } from '../deposits/depositSlot';

/** Balances of this age are asked for again where somebody chooses by them. */
const FRESH_FOR = 60_000;

/** Asks the bank for fresh balances: after money has moved, or when the customer wants them. Fails for him alone. */
async function renewBalances(): Promise<void> {
  const model = DepositModel.getInstance();
  const question = nextQuestion();
  try {
    receiveBalances(await askForBalances(), question, model);
  } catch (error) {
    missBalances(question, model);
    throw error;
  }
}

/** The same where nobody has asked for it: what fails is asked for again. */
const getDepositListLite = (): Promise<void> => renewBalances().catch(() => undefined);

/** Asks again when the last answer got lost: after a payment the old balance would look as if nothing had been paid. */
function catchUp(): void {
  const { question, came, missed } = DepositModel.getInstance().balances;
  if (SessionManager.isLogin() && came && missed > question) void getDepositListLite();
}

/** Asks only when the balances at hand are no longer fresh, or the phone's clock was put back since they came. */
function keepFresh(): void {
  const { came } = DepositModel.getInstance().balances;
  const age = Date.now() - came;
  if (SessionManager.isLogin() && came && (age < 0 || age > FRESH_FOR)) void getDepositListLite();
}

export const BalanceUtils = { renewBalances, getDepositListLite, catchUp, keepFresh } as const;
