import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { OFFICES } from '../branches';
import type { Customer } from '../customers';
import { DEPOSIT_PRODUCTS, type DepositProduct } from '../depositProducts';
import { admitAlone, balanceOf, type Deposit } from '../deposits';
import { toMinor } from '../ledger';
import { operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import { text } from '../texts';
import { redeemTicket } from '../tickets';
import type { World } from '../world';

const WITHOUT_END = -1;

/** A customer without a deposit has never proven to the bank who he is, so he can't open one in the app. */
function proofsOf({ deposits, secondFactors }: Customer): readonly string[] {
  if (deposits.length === 0) throw new Refusal('invalid_customer_error');
  return secondFactors.filter((factor) => factor === 'ticket');
}

/**
 * The deposit that pays the first balance, if any. It must be the customer's alone, and in the currency of the new
 * deposit.
 */
function payerOf(
  { ledger }: World,
  customer: Customer,
  number: string | undefined,
  product: DepositProduct,
  sum: number,
) {
  if (sum === 0 && !number) return undefined;
  const payer = ownDeposit(customer, number ?? '');
  admitAlone(payer);
  if (!payer.canBeSource || payer.status !== 'OPEN' || payer.currency !== product.currency) {
    throw new Refusal('illegal_deposit_state_error');
  }
  if (balanceOf(payer, ledger).withdrawable < sum) throw new Refusal('insufficient_funds_error');
  return payer;
}

function checkInterest(customer: Customer, { rate, currency }: DepositProduct, wish: Investment | undefined) {
  if (rate === undefined) return;
  const day = Number(wish?.interestSettlementDay);
  if (!(Number.isInteger(day) && day >= 1 && day <= 30)) throw illegalRequest('There is no such day.');
  const receiver = wish?.interestToDepositNumber;
  if (receiver && ownDeposit(customer, receiver).currency !== currency) {
    throw new Refusal('invalid_interest_deposit_exception');
  }
}

interface Investment {
  readonly interestSettlementDay?: string;
  readonly interestToDepositNumber?: string | null;
}

/** All deposit numbers of a customer have one part in common. Branch, product and the last part differ. */
function nextNumber({ ledger }: World, { deposits }: Customer, branch: string, product: string): string {
  const own = deposits[0]?.number.split('-')[2] ?? '';
  for (let last = 1; ; last++) {
    const number = `${branch}-${product}-${own}-${last}`;
    if (!ledger.has(number)) return number;
  }
}

export const newDepositOperations = [
  operation({
    method: 'POST',
    path: 'deposit/getDepositForInaugurationList',
    access: 'customer',
    fields: { length: 'number', offset: 'number' },
    answer: ({ input: { offset, length }, language }) => ({
      depositDtoList: DEPOSIT_PRODUCTS.slice(offset, offset + length).map((product) => ({
        depositType: product.code,
        depositTypeName: product.name[language],
        depositGroup: product.group,
        currency: product.currency,
        minimumApplicableAmount: product.minimum,
        lifeCycleMonth: product.months ?? WITHOUT_END,
        profitableDeposit: product.rate !== undefined,
        rate: product.rate ?? 0,
        transferable: product.takesMoney,
        withdrawable: product.givesMoney,
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'deposit/getCustomerSignatures',
    access: 'customer',
    answer: ({ customer: { signatures } }) => ({
      customerSignatureDtos: signatures.map((name) => ({
        signatureId: name,
        signature: readFileSync(join(__dirname, '..', 'signatures', `${name}.png`), 'base64'),
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'transfers/getSourceAccountList',
    access: 'customer',
    fields: { length: 'number', offset: 'number' },
    answer: ({ customer: { deposits }, input: { offset, length } }) => ({
      deposits: deposits.slice(offset, offset + length).map(({ number }) => ({ depositNumber: number })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'deposit/inaugurateDepositPreview',
    access: 'customer',
    answer: ({ customer }) => ({ constraints: proofsOf(customer) }),
  }),

  operation({
    method: 'POST',
    path: 'deposit/inaugurateDeposit',
    access: 'customer',
    fields: {
      depositType: 'text',
      depositBranchCode: 'text',
      currency: 'text',
      withdrawableAmount: 'number',
      withdrawableDeposit: 'text?',
      signatureId: 'text?',
      sameSignatureDepositNumber: 'text?',
      investmentDeposit: 'record?',
      constraints: 'record?',
    },
    answer({ world, session, customer, input }) {
      const { withdrawableAmount: sum, signatureId, sameSignatureDepositNumber } = input;
      const needsTicket = proofsOf(customer).includes('ticket');
      const product = DEPOSIT_PRODUCTS.find(({ code }) => code === input.depositType);
      if (!product) throw new Refusal('invalid_requested_deposit_type_exception');
      if (product.currency !== input.currency || !Number.isInteger(sum)) {
        throw illegalRequest(`${sum} ${input.currency} is no amount of this deposit.`);
      }
      if (sum < product.minimum) throw new Refusal('illegal_minimum_amount_exception');
      const branch = OFFICES.find(({ code }) => code === input.depositBranchCode);
      if (!branch) throw new Refusal('invalid_branch_for_deposit_inauguration_exception');
      if (signatureId === undefined) ownDeposit(customer, sameSignatureDepositNumber ?? '');
      else if (!customer.signatures.includes(signatureId)) throw new Refusal('invalid_signature_exception');
      checkInterest(customer, product, input.investmentDeposit);
      const payer = payerOf(world, customer, input.withdrawableDeposit, product, sum);
      const { title, personality } = payer ?? ownDeposit(customer, customer.deposits[0]?.number ?? '');
      if (needsTicket) {
        redeemTicket(world, session, 'INAUGURATE_DEPOSIT', input.constraints?.ticket, 'invalid_ticket_error');
      }

      const number = nextNumber(world, customer, branch.code, product.code);
      const amount = toMinor(sum, product.currency);
      world.ledger.openDeposit(number, product.currency);
      if (payer && amount > 0) {
        world.ledger.post({
          time: world.now(),
          category: 'financial',
          text: text(`افتتاح سپرده ${number}`, `Opening of deposit ${number}`),
          entries: [
            { account: payer.number, amount: -amount },
            { account: number, amount },
          ],
        });
      }
      const deposit: Deposit = {
        number,
        currency: product.currency,
        group: product.group,
        branch,
        title,
        nickname: product.name,
        status: 'OPEN',
        isJoint: false,
        personality,
        methods: product.givesMoney ? ['CARD'] : [],
        canBeSource: product.givesMoney,
        canBeDestination: product.takesMoney,
        blocked: 0,
      };
      customer.deposits.push(deposit);
      return { depositNumber: number };
    },
  }),
];
