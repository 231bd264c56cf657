import { Refusal } from './refusal';
import { text, type Text } from './texts';

/** Kinds of bills. As everywhere in Iran, the second last digit of a bill ID tells the kind: its place in this list. */
const KINDS: readonly { readonly type: string; readonly title: Text; readonly category: string }[] = [
  { type: 'UNKNOWN', title: text('قبض شرکت دیگر', 'Another company'), category: 'other' },
  { type: 'WATER', title: text('آب و فاضلاب تهران', 'Tehran water'), category: 'domestic' },
  { type: 'ELECTRICITY', title: text('توزیع برق تهران', 'Tehran electricity'), category: 'domestic' },
  { type: 'GAS', title: text('شرکت ملی گاز', 'National gas company'), category: 'domestic' },
  { type: 'IMMOBILE_PHONE', title: text('تلفن ثابت', 'Landline'), category: 'domestic' },
  { type: 'MOBILE_PHONE', title: text('تلفن همراه', 'Cellphone'), category: 'domestic' },
  { type: 'MUNICIPALITY_DUE', title: text('عوارض شهرداری', 'Municipality dues'), category: 'governmental' },
  { type: 'CUSTOM', title: text('شارژ ساختمان', 'Building charge'), category: 'domestic' },
  { type: 'TAX', title: text('سازمان امور مالیاتی', 'Tax office'), category: 'governmental' },
  { type: 'POLICE', title: text('جریمه رانندگی', 'Driving fine'), category: 'governmental' },
];

/** The smallest valid bill ID: shorter ones have no room for the company, the kind of bill and the check digit. */
const LEAST = 100_000;
/** Bills stay below this many thousands of rials, so that any number typed to try it out can be paid. */
const THOUSANDS = 10_000;

export interface Bill {
  readonly billId: number;
  readonly payId: number;
  readonly type: string;
  readonly title: Text;
  readonly category: string;
  /** In rials. */
  readonly amount: number;
}

/** Bills of companies and the state. Kind and amount are read from their IDs; only paid bills are stored. */
export class BillBook {
  private readonly paid = new Set<string>();

  find(billId: number, payId: number): Bill {
    if (!Number.isSafeInteger(billId) || billId < LEAST) throw new Refusal('illegalBillId');
    // A payment ID begins with the amount in thousands of rials. Year, period and check digits follow.
    const amount = (Math.floor(payId / 100_000) % THOUSANDS) * 1000;
    if (!Number.isSafeInteger(payId) || amount <= 0) throw new Refusal('illegalPayId');
    const kind = KINDS[Math.floor(billId / 10) % 10] as (typeof KINDS)[number];
    return { billId, payId, amount, ...kind };
  }

  isPaid({ billId, payId }: Bill): boolean {
    return this.paid.has(`${billId} ${payId}`);
  }

  settle({ billId, payId }: Bill): void {
    this.paid.add(`${billId} ${payId}`);
  }
}
