import { DAY } from './calendar';
import type { Card } from './cards';
import { HOME } from './castOfCustomers';
import type { Customer } from './customers';
import { type DepositPlan, openDeposit } from './deposits';
import { openDossier } from './dossiers';
import type { Ledger } from './ledger';
import { lend, type Loan } from './loans';
import { cardNumber } from './numbers';
import { type Household, INSTALMENT, liveByCard, liveHousehold, liveShop } from './past';
import { createCrowd } from './people';
import type { Random } from './random';
import { text, type Text } from './texts';

const SMALL_LOANS = ['JOALE', 'GHARZOLHASANE', 'KHARIDE_DEYN', 'MORABE'] as const;

/** Runs a function at its first call only, also when the function itself leads to another call. */
function once(action: () => void): () => void {
  let isDone = false;
  return () => {
    if (isDone) return;
    isDone = true;
    action();
  };
}

/** Gives the demo customers their deposits, cards and loans, with the transactions of the past. */
export class Furnisher {
  constructor(
    private readonly customer: Customer,
    private readonly random: Random,
    private readonly now: number,
    private readonly ledger: Ledger,
  ) {}

  richly(): void {
    const daily = '120-800-4530217-1';
    const savings = '120-810-4530217-1';
    const dollars = '120-920-4530217-1';
    const current = '131-100-7718204-1';
    const joint = '131-800-9026115-2';
    const term = '120-850-4530217-3';
    const travel = '131-810-7718204-2';
    const loan = this.homeLoan('120.615.4530217.1', 735);
    const household = this.household({
      daily,
      savings,
      dollars,
      loan: loan.account,
      days: 735,
      salary: 780_000_000,
    });
    const settled = this.lend('120.610.4530217.2', 'GHARZOLHASANE', 300_000_000, 12, 900);
    this.ledger.post({
      time: this.now - 520 * DAY,
      category: 'financial',
      text: text('تسویه تسهیلات', 'Loan settled'),
      entries: [
        { account: 'bank: cash', amount: -300_000_000 },
        { account: settled.account, amount: 300_000_000 },
      ],
    });
    const car = this.lend('131.620.7718204.1', 'FOROOSHE_AGHSATY', 1_450_000_000, 36, 40);
    this.customer.loans = () => [loan, car, settled];
    const past = once(() => {
      household();
      this.fund(current, 2_600_000_000);
      this.fund(joint, 1_476_000_000);
      this.fund(term, 5_000_000_000);
      this.fund(travel, 240_000_000);
    });
    this.deposit(daily, { group: 'SHORT_ACCOUNT', nickname: text('روزمره', 'Everyday') }, past);
    this.deposit(travel, { group: 'PASANDAZ', nickname: text('سفر', 'Travel') }, past);
    this.deposit(savings, { group: 'PASANDAZ', nickname: text('پس‌انداز خانه', 'House savings') }, past);
    this.deposit(
      joint,
      { group: 'SHORT_ACCOUNT', nickname: text('مشترک با مریم', 'Joint with Maryam'), isJoint: true },
      past,
    );
    this.deposit(
      current,
      { group: 'JARI_ACCOUNT', nickname: text('دسته‌چک', 'Cheques'), hasCheques: true, blocked: 12_000_000 },
      past,
    );
    this.deposit(term, { group: 'LONG_ACCOUNT', nickname: text('یک‌ساله', 'One year'), isTerm: true }, past);
    this.deposit(dollars, { group: 'PASANDAZ', nickname: text('ارزی', 'Dollars'), currency: 'USD' }, past);

    this.card(daily, text('کارت خانه', 'Household'), { years: 3 });
    this.card(savings, text('کارت تازه', 'New card'), { years: 4, status: 'DISABLE' });
    this.card(current, text('کارت اعتباری', 'Credit card'), { years: 2, type: 'CREDIT' });
    this.card(daily, text('کارت گم‌شده', 'Lost card'), { years: 1, status: 'HOT', statusCause: 'LOST_CARD' });
    this.card(savings, text('خرید اینترنتی', 'Online shopping'), { days: 5, dynamic: true });
    this.card(savings, text('بن‌کارت', 'Bonus card'), { years: 2, type: 'BONUS' });
    this.dossier('1203004530217', { type: 'CREDIT', cycles: 25, fund: 600_000_000, payer: daily });
    this.dossier('1317718204001', { type: 'BONUS', cycles: 4, fund: 250_000_000, loan: settled.number });
    this.customer.cardRequests.push({
      requestType: 'REPLICATE',
      requestStatus: 'IN_PROGRESS',
      previousPan: this.customer.cards.find(({ status }) => status === 'HOT')?.pan ?? '',
      samePan: false,
      created: this.now - 3 * DAY,
      address: HOME.address,
      postalCode: HOME.postalCode,
    });
    this.customer.favouriteBills.push(
      { id: 7001, identifier: '6042130780011', type: 'WATER', title: 'خانه' },
      { id: 7002, identifier: '9021140533234', type: 'GAS', title: 'خانه پدری' },
      { id: 7003, identifier: '9123456789057', type: 'MOBILE_PHONE', title: 'موبایل مریم' },
    );
    this.customer.favourites.push(
      { id: 7001, pan: '6219861012345678', ownerName: 'مریم صادقی', nickName: 'مریم' },
      { id: 7002, pan: '6037991899872406', ownerName: 'علی حسینی‌نژاد', nickName: 'بابا' },
    );
  }

  modestly(): void {
    const serial = this.random.digits(7);
    const daily = `204-800-${serial}-1`;
    const savings = `204-810-${serial}-1`;
    const loan = this.homeLoan(`204.615.${serial}.1`, 240);
    const late = this.lateLoan(`131.620.${serial}.2`);
    this.customer.loans = () => [loan, late];
    const past = this.household({ daily, savings, loan: loan.account, days: 240, salary: 460_000_000 });
    this.deposit(daily, { group: 'SHORT_ACCOUNT', nickname: text('روزمره', 'Everyday') }, past);
    this.deposit(savings, { group: 'PASANDAZ', nickname: text('پس‌انداز', 'Savings') }, past);
    this.card(daily, text('کارت اصلی', 'Main card'), { years: 2 });
    this.card(savings, text('کارت دوم', 'Second card'), { years: 3 });
    // A new card: its second PIN for small amounts is switched on, but the customer hasn't chosen that PIN yet.
    const newest = {
      years: 4,
      secondPin: '',
      secondPins: { dynamic: false, limited: true, unlimited: false },
    };
    this.card(savings, text('کارت بی‌رمز', 'Card without PIN'), { ...newest, serial: `77${serial}` });
    this.dossier(`204300${serial}`, { type: 'DEBIT', cycles: 6, fund: 400_000_000 });
  }

  quietly(): void {
    const [daily, family] = ['204-800-6120945-1', '204-810-6120945-1'] as const;
    const past = once(() => {
      this.fund(daily, 3_400_000_000);
      liveByCard(this.ledger, this.random, this.now, daily, 180);
      this.fund(family, 1_150_000_000);
    });
    this.deposit(daily, { group: 'SHORT_ACCOUNT', nickname: text('روزمره', 'Everyday') }, past);
    this.deposit(family, { group: 'PASANDAZ', nickname: text('خانواده', 'Family') }, past);
    this.card(daily, text('کارت خرید', 'Shopping card'), { years: 2 });
  }

  abundantly(): void {
    for (let index = 1; index <= 50; index++) {
      const number = `317-${index === 1 ? '100' : '800'}-${this.random.digits(7)}-${(index % 9) + 1}`;
      const past = once(() => {
        if (index === 1) liveShop(this.ledger, this.random, this.now, number, 10_000);
        else this.fund(number, index * 37_250_000);
      });
      const nickname = text(`فروشگاه ${index.toLocaleString('fa')}`, `Shop ${index}`);
      this.deposit(number, { group: index === 1 ? 'JARI_ACCOUNT' : 'SHORT_ACCOUNT', nickname }, past);
      this.card(number, nickname, { years: 1 + (index % 4) });
    }
    const crowd = createCrowd(3_000);
    this.customer.contacts.push(...crowd);
    this.customer.favouriteTransfers.push(
      ...crowd.map(({ firstName, lastName, infoList }, index) => ({
        id: 100_000 + index,
        title: `${firstName.fa} ${(index + 1).toLocaleString('fa')}`,
        type: 'CARD_TO_IBAN_TRANSFER',
        source: this.customer.cards[index % this.customer.cards.length]?.pan ?? '',
        destination: infoList[0]?.value ?? '',
        destinationName: `${firstName.fa} ${lastName.fa}`,
        amount: (index + 1) * 10_000,
        currency: 'IRR',
        saved: this.now - index * 60_000,
      })),
    );
    let loans: readonly Loan[] | undefined;
    this.customer.loans = () =>
      (loans ??= Array.from({ length: 32_800 }, (_, index) => this.smallLoan(index)));
  }

  /** Opens a credit dossier for the customer's first card of this type. */
  private dossier(number: string, { type, ...terms }: DossierPlan): void {
    const card = this.customer.cards.find((one) => one.type === type);
    if (!card) throw new Error(`${this.customer.username} has no such card.`);
    const { dossiers } = this.customer;
    dossiers.push(openDossier(this.ledger, this.now, { number, status: 'ACTIVE', card, ...terms }));
  }

  private homeLoan(number: string, daysAgo: number): Loan {
    return this.lend(number, 'MOSHAREKATE_MADANI', INSTALMENT * 60, 60, daysAgo);
  }

  /** A loan with three instalments due, of which one is paid. */
  private lateLoan(number: string): Loan {
    const [share, begin] = [24_000_000, this.now - 100 * DAY];
    const terms = { number, type: 'FOROOSHE_AGHSATY', amount: share * 24, payCount: 24, begin };
    const loan = lend(this.ledger, { ...terms, penalties: { 1: 480_000, 2: 110_000 } });
    this.ledger.post({
      time: begin + 31 * DAY,
      category: 'financial',
      text: text('قسط تسهیلات', 'Instalment'),
      entries: [
        { account: 'bank: cash', amount: -share },
        { account: loan.account, amount: share },
      ],
    });
    return loan;
  }

  private smallLoan(index: number): Loan {
    const type = SMALL_LOANS[index % SMALL_LOANS.length] ?? SMALL_LOANS[0];
    const amount = ((index % 40) + 1) * 12_000_000;
    return this.lend(`317.630.${1_000_000 + index}.${(index % 9) + 1}`, type, amount, 12, (index % 300) + 1);
  }

  private lend(number: string, type: string, amount: number, payCount: number, daysAgo: number): Loan {
    return lend(this.ledger, { number, type, amount, payCount, begin: this.now - daysAgo * DAY });
  }

  private household(home: Household): () => void {
    return once(() => liveHousehold(this.ledger, this.random, this.now, home));
  }

  private fund(account: string, amount: number): void {
    this.ledger.post({
      time: this.now - 400 * DAY,
      category: 'income',
      text: text('واریز نقدی', 'Cash deposit'),
      entries: [
        { account: 'bank: cash', amount: -amount },
        { account, amount },
      ],
    });
  }

  private deposit(number: string, plan: DepositPlan, past: () => void): void {
    openDeposit(this.ledger, this.customer, number, plan, past);
  }

  private card(
    depositNumber: string,
    nickname: Text,
    {
      years = 0,
      days = 0,
      type = 'DEBIT',
      status = 'OK',
      statusCause = 'OK',
      dynamic = false,
      ...plan
    }: CardPlan,
  ): void {
    this.customer.cards.push({
      pan: cardNumber(plan.serial ?? this.random.digits(9)),
      depositNumber,
      type,
      nickname,
      status,
      statusCause,
      expires: this.now + (years * 365 + days) * DAY,
      secondPin: plan.secondPin ?? '123456',
      secondPins: plan.secondPins ?? { dynamic, limited: false, unlimited: true },
      firstPin: status === 'DISABLE' ? undefined : '1234',
      cvv2: '123',
    });
  }
}

interface DossierPlan {
  readonly type: Card['type'];
  readonly cycles: number;
  readonly fund: number;
  readonly payer?: string;
  readonly loan?: string;
}

interface CardPlan {
  readonly years?: number;
  readonly days?: number;
  readonly type?: Card['type'];
  readonly status?: string;
  readonly statusCause?: string;
  /** The card also accepts one-time second PINs, which come by SMS. */
  readonly dynamic?: boolean;
  readonly secondPin?: string;
  readonly secondPins?: Card['secondPins'];
  /** Nine digits of the card number; random if absent. */
  readonly serial?: string;
}
