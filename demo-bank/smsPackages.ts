/*
 * Holds the catalogue of SMS packages and changes which of them a customer has. The state is
 * `customer.sms`: at most one current membership, a list of old ones that are still paid for, and
 * the end of the basic service. Activation and renewal both take the fee through `charge` before
 * they store anything, and both work out the end with `endOf`. Descriptions show the memberships
 * as they are stored, so `extendSmsPackages` has to run first if expired ones are to be gone.
 */
import type { Books } from './books';
import { addMonths, DAY } from './calendar';
import { collect } from './collect';
import type { Customer } from './customers';
import type { SmsAccount, SmsMembership } from './messageAccounts';
import { OUTSIDE } from './past';
import { Refusal } from './refusal';
import { text, type Language, type Text } from './texts';

interface SmsPackage {
  readonly id: string;
  readonly label: Text;
  readonly description: Text;
  readonly groupType: 'UNLIMITED' | 'LIMITED' | 'COUNT_LIMITED';
  /** How long the package lasts; 0 for no end. */
  readonly months: number;
  /** How many messages the package includes; 0 for any number. */
  readonly messages: number;
  /** In rials. */
  readonly fee: number;
}

const PACKAGES: readonly SmsPackage[] = [
  {
    id: '101',
    label: text('یک‌ساله', 'One year'),
    description: text('پیامک همه واریزها و برداشت‌ها', 'SMS for every deposit and withdrawal'),
    groupType: 'LIMITED',
    months: 12,
    messages: 0,
    fee: 1_200_000,
  },
  {
    id: '102',
    label: text('سه‌ماهه', 'Three months'),
    description: text('پیامک همه واریزها و برداشت‌ها', 'SMS for every deposit and withdrawal'),
    groupType: 'LIMITED',
    months: 3,
    messages: 0,
    fee: 360_000,
  },
  {
    id: '103',
    label: text('۲۰۰ پیامکی', '200 messages'),
    description: text('برای حساب‌های کم‌گردش', 'For quiet accounts'),
    groupType: 'COUNT_LIMITED',
    months: 6,
    messages: 200,
    fee: 240_000,
  },
  {
    id: '104',
    label: text('پایه', 'Basic'),
    description: text('پیامک برداشت‌های بزرگ', 'SMS for large withdrawals'),
    groupType: 'UNLIMITED',
    months: 0,
    messages: 0,
    fee: 0,
  },
];

/**
 * Throws for an unknown id, so callers never have to deal with a missing package.
 */
export function findSmsPackage(id: string): SmsPackage {
  const found = PACKAGES.find((one) => one.id === id);
  if (!found) throw new Refusal('invalid_group_error');
  return found;
}

/**
 * Zero months gives undefined, which `isOver` reads as "never ends". Package 104 therefore never
 * expires and is never renewed.
 */
const endOf = ({ months }: SmsPackage, begin: number): number | undefined =>
  months ? addMonths(begin, months) : undefined;

/** The SMS packages that a customer has when the bank opens. */
export function openSmsAccount(name: string, now: number): SmsAccount {
  const account = { old: [], basicUntil: now + 120 * DAY };
  if (name === 'empty') return { ...account, isUnknown: true };
  if (name === 'reader') return account;
  const join = (packageId: string, days: number, autoExtend: boolean): SmsMembership => {
    // Starts in the past, so the end is counted from then: package 101, joined 130 days ago for 12
    // months, is still running.
    const begin = now - days * DAY;
    return { packageId, begin, until: endOf(findSmsPackage(packageId), begin), autoExtend };
  };
  return {
    ...account,
    current: join('101', 130, true),
    old: name === 'demo' ? [join('103', 60, false)] : [],
  };
}

/** The number of messages sent since `begin`: one for each booking. */
function countMessages({ ledger }: Books, { deposits }: Customer, begin: number): number {
  // Adds up the lines of all the customer's deposits, whatever their amount. A booking at exactly
  // `begin` counts too.
  return deposits.reduce(
    (sum, { number }) => sum + ledger.lines(number).filter(({ posting }) => posting.time >= begin).length,
    0,
  );
}

/**
 * Books the fee from the deposit to the bank's commissions. Errors pass through to the caller:
 * activation lets them stop the request, while `extend` turns a refusal into the end of the
 * package.
 */
function charge(books: Books, customer: Customer, { fee }: SmsPackage, depositNumber: string): void {
  collect(
    books,
    customer,
    { from: 'DEPOSIT', number: depositNumber },
    { account: OUTSIDE.commissions, sum: fee, text: text('بسته پیامکی', 'SMS package'), category: 'expense' },
  );
}

export function activatePackage(
  books: Books,
  customer: Customer,
  {
    packageId,
    autoExtend,
    depositNumber,
  }: { packageId: string; autoExtend: boolean; depositNumber?: string },
): void {
  const { sms } = customer;
  const wanted = findSmsPackage(packageId);
  // A membership in `old` has been paid already, so choosing it again costs nothing and needs no
  // deposit number.
  const paid = sms.old.find((one) => one.packageId === packageId);
  if (sms.current?.packageId === packageId) throw new Refusal('invalid_group_error');
  if (!paid && wanted.fee > 0) {
    if (!depositNumber) throw new Refusal('invalid_deposit_error');
    // Must come before the changes to `sms` below: if the charge throws, the customer's packages
    // stay as they were.
    charge(books, customer, wanted, depositNumber);
  }
  const begin = books.now();
  const { current } = sms;
  // When a new package begins, the customer keeps the present one only if it has a limited time, not if it has a
  // limited number of messages.
  const isKept = current && findSmsPackage(current.packageId).groupType === 'LIMITED';
  // For the demo customer, who has 101 now and 103 in `old`, choosing 103 takes it out of `old`
  // and puts 101 there. Choosing 101 again later drops 103, because its type is COUNT_LIMITED. If
  // nothing was paid before, the filter removes nothing.
  sms.old = [...sms.old.filter((one) => one !== paid), ...(isKept ? [current] : [])];
  // A package taken back keeps its first `begin`, `until` and payer; only `autoExtend` changes. A
  // new one remembers the deposit, so that renewals are charged to the same one.
  sms.current = paid
    ? { ...paid, autoExtend }
    : { packageId, begin, until: endOf(wanted, begin), autoExtend, payer: depositNumber };
}

/** Renews SMS packages that have expired, or ends them. */
export function extendSmsPackages(books: Books): void {
  const now = books.now();
  const isOver = ({ until }: SmsMembership) => until !== undefined && until <= now;
  for (const customer of books.customers) {
    const { sms } = customer;
    // Old memberships are dropped when they end, never renewed, even if `autoExtend` is set.
    if (sms.old.some(isOver)) sms.old = sms.old.filter((one) => !isOver(one));
    // More than one period may have passed since the last run. If a three-month package ended
    // seven months ago, it is renewed and charged three times, until its end lies two months
    // ahead. The loop stops because each turn gives a later end, no end or no membership.
    while (sms.current && isOver(sms.current)) sms.current = extend(books, customer, sms.current);
  }
}

function extend(books: Books, customer: Customer, membership: SmsMembership): SmsMembership | undefined {
  // Memberships made by `openSmsAccount` have no payer, so the first deposit pays for them. A
  // customer without deposits has no payer at all, and the package ends.
  const { packageId, until, autoExtend, payer = customer.deposits[0]?.number } = membership;
  const wanted = findSmsPackage(packageId);
  if (!autoExtend || !payer || until === undefined) return undefined;
  try {
    charge(books, customer, wanted, payer);
  } catch (error) {
    // A refused charge ends the package quietly, so the loop can go on with the other customers.
    // Other errors are not about the customer and must not be hidden.
    if (error instanceof Refusal) return undefined;
    throw error;
  }
  // The new period starts at the old end, not at the present time, so there is no gap between
  // them. The later `begin` also makes the message count start afresh.
  return { ...membership, begin: until, until: endOf(wanted, until) };
}

export function describeSmsPackages(books: Books, customer: Customer, language: Language) {
  const { current, old, basicUntil } = customer.sms;
  const describe = (
    wanted: SmsPackage,
    packetCategory: 'CURRENT' | 'OLD' | 'NEW',
    membership?: SmsMembership,
  ) => {
    const { id, label, description, groupType, months, messages, fee } = wanted;
    // Zero messages means any number, so there is nothing to count and the two count fields below
    // stay undefined.
    const used = membership && messages ? countMessages(books, customer, membership.begin) : 0;
    // The remainder stops at zero: with 200 messages included and 230 bookings since the
    // beginning, it is 0, not -30.
    return {
      packetId: id,
      packetCategory,
      type: groupType,
      label: label[language],
      description: description[language],
      membershipPeriod: months,
      messageCount: messages,
      remainingMessageCount: membership && messages ? Math.max(0, messages - used) : undefined,
      messageCountUpdateDate: membership && messages ? books.now() : undefined,
      commissionInfo: { amount: fee, currency: 'IRR' },
      expirationDate: membership?.until,
      phoneNumber: customer.mobileNumber,
      autoExtend: membership?.autoExtend,
    };
  };
  // Without a current membership the set contains undefined, which equals no package id. Packages
  // that the customer holds are left out of the NEW ones, so none is listed twice.
  const held = new Set([current, ...old].map((membership) => membership?.packageId));
  return {
    currentContactMembershipInfo: {
      phoneNumber: customer.mobileNumber,
      currentGroupExpirationDate: current ? current.until : basicUntil,
    },
    packetList: [
      ...(current ? [describe(findSmsPackage(current.packageId), 'CURRENT', current)] : []),
      ...old.map((membership) => describe(findSmsPackage(membership.packageId), 'OLD', membership)),
      ...PACKAGES.filter(({ id }) => !held.has(id)).map((one) => describe(one, 'NEW')),
    ],
  };
}
