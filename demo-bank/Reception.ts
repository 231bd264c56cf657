import { DAY } from './calendar';
import { introduce, openDeposit, person, type Person } from './createCustomers';
import type { Customer } from './customers';
import type { Ledger } from './ledger';
import { OUTSIDE } from './past';
import { strangerBehind } from './people';
import { text, type Text } from './texts';

interface DepositType {
  readonly type: number;
  readonly group: string;
  readonly name: Text;
  /** It pays interest, on a day of the month that the customer chooses. */
  readonly profitableDeposit: boolean;
  readonly minimumApplicableAmount: number;
}

/** With these a newcomer may begin. */
export const FIRST_DEPOSITS: readonly DepositType[] = [
  {
    type: 800,
    group: 'SHORT_ACCOUNT',
    name: text('کوتاه‌مدت', 'Short-term'),
    profitableDeposit: true,
    minimumApplicableAmount: 500_000,
  },
  {
    type: 850,
    group: 'LONG_ACCOUNT',
    name: text('بلندمدت یک‌ساله', 'One year'),
    profitableDeposit: true,
    minimumApplicableAmount: 100_000_000,
  },
  {
    type: 810,
    group: 'PASANDAZ',
    name: text('قرض‌الحسنه پس‌انداز', 'Savings'),
    profitableDeposit: false,
    minimumApplicableAmount: 0,
  },
];

/** A request for a first deposit, and for becoming a customer where somebody isn't one yet. */
interface Application {
  readonly nationalCode: string;
  readonly mobileNumber: string;
  readonly registered: number;
  readonly type: DepositType;
  readonly branchCode: string;
  /** Paid already, in rials. */
  readonly balance: number;
  readonly cardAddress?: { readonly address: string; readonly postalCode: string };
  state: 'IN_PROGRESS' | 'FAILED' | 'SUCCESSFUL';
  readonly error?: string;
}

const [FIRST] = FIRST_DEPOSITS as readonly [DepositType];

/** They have asked before the bank opened today: one waits, and the other can't be helped here. */
const APPLICANTS: readonly (Person & Pick<Application, 'state' | 'error'>)[] = [
  { ...person(['مینا', 'Mina'], ['شکری', 'Shokri'], 'FEMALE', '042118365'), state: 'IN_PROGRESS' },
  {
    ...person(['حامد', 'Hamed'], ['جعفری', 'Jafari'], 'MALE', '063318245'),
    state: 'FAILED',
    error: 'DuplicateMobileNumberException',
  },
];

/** Makes newcomers customers, each on the day after he has asked. */
export class Reception {
  private readonly applications = new Map<string, Application>();

  constructor(
    private readonly customers: Customer[],
    private readonly ledger: Ledger,
    private readonly now: () => number,
    private readonly send: (to: string, words: string) => void,
  ) {
    for (const { nationalCode, state, error } of APPLICANTS) {
      const details = { mobileNumber: '09350000000', registered: now(), type: FIRST, branchCode: '120' };
      this.applications.set(nationalCode, { nationalCode, ...details, balance: 0, state, error });
    }
  }

  /** Those who aren't customers, as sign-up forms and certificates name them. */
  get applicants() {
    return APPLICANTS.map(({ firstName, lastName, nationalCode, state: request }) => {
      return { name: `${firstName.en} ${lastName.en}`, username: '', nationalCode, cards: [], request };
    });
  }

  find(nationalCode: string): Application | undefined {
    this.openWhatIsDue();
    return this.applications.get(nationalCode);
  }

  apply(application: Omit<Application, 'registered' | 'state' | 'error'>): void {
    const { nationalCode } = application;
    this.applications.set(nationalCode, { ...application, registered: this.now(), state: 'IN_PROGRESS' });
  }

  openWhatIsDue(): void {
    for (const application of this.applications.values()) {
      if (application.state === 'IN_PROGRESS' && this.now() - application.registered >= DAY) {
        application.state = 'SUCCESSFUL';
        this.open(application);
      }
    }
  }

  private admit({ nationalCode, mobileNumber }: Application): Customer {
    const known = this.customers.find((customer) => customer.nationalCode === nationalCode);
    if (known) return known;
    const applicant = APPLICANTS.find((one) => one.nationalCode === nationalCode);
    const { firstName, lastName, gender = 'FEMALE' } = applicant ?? {
      ...strangerBehind(nationalCode),
      gender: undefined,
    };
    const details = { firstName, lastName, gender, nationalCode };
    const customer = introduce(details, this.customers.length, mobileNumber, this.now());
    this.customers.push(customer);
    return customer;
  }

  private open(application: Application): void {
    const { type, branchCode, balance, cardAddress, mobileNumber } = application;
    const customer = this.admit(application);
    const number = `${branchCode}-${type.type}-${customer.cif.slice(-7)}-1`;
    openDeposit(this.ledger, customer, number, {
      group: type.group,
      nickname: type.name,
      isTerm: type.group === 'LONG_ACCOUNT',
    });
    if (balance > 0) {
      this.ledger.post({
        time: this.now(),
        category: 'income',
        text: text('افتتاح سپرده', 'Opening of the deposit'),
        entries: [
          { account: OUTSIDE.firstDeposits, amount: -balance },
          { account: number, amount: balance },
        ],
      });
    }
    if (cardAddress) {
      customer.cardRequests.push({
        requestType: 'FIRST_ISSUE',
        requestStatus: 'REGISTERED',
        previousPan: '',
        samePan: false,
        created: this.now(),
        address: text(cardAddress.address, cardAddress.address),
        postalCode: cardAddress.postalCode,
      });
    }
    this.send(mobileNumber, `بانک زروین\nسپرده ${number} افتتاح شد.\nDeposit ${number} is open.`);
  }
}
