import { DAY } from './calendar';
import { person, type Person } from './castOfCustomers';
import { introduce } from './createCustomers';
import { openDeposit } from './deposits';
import type { Customer } from './customers';
import { DEPOSIT_PRODUCTS, type DepositProduct } from './depositProducts';
import type { Ledger } from './ledger';
import { ownBank } from './ownBank';
import { OUTSIDE } from './past';
import { strangerBehind } from './people';
import { text } from './texts';

/** With these a newcomer may begin. */
export const FIRST_DEPOSITS = DEPOSIT_PRODUCTS.filter(({ code }) => ['800', '810', '850'].includes(code));

/** A request for a first deposit, and for becoming a customer where somebody isn't one yet. */
interface Application {
  readonly nationalCode: string;
  readonly mobileNumber: string;
  readonly registered: number;
  readonly product: DepositProduct;
  readonly branchCode: string;
  /** Waits for the deposit, in rials: its balance, and what the card will cost. */
  readonly paid: number;
  readonly cardAddress?: { readonly address: string; readonly postalCode: string };
  state: 'IN_PROGRESS' | 'FAILED' | 'SUCCESSFUL';
  readonly error?: string;
}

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
    const [product] = FIRST_DEPOSITS;
    if (!product) return;
    for (const { nationalCode, state, error } of APPLICANTS) {
      const details = { mobileNumber: '09350000000', registered: now(), product, branchCode: '120' };
      this.applications.set(nationalCode, { nationalCode, ...details, paid: 0, state, error });
    }
  }

  /** Those who aren't customers, as sign-up forms and certificates name them. */
  get applicants() {
    return APPLICANTS.map(({ firstName, lastName, nationalCode, state: request }) => {
      return { name: `${firstName.en} ${lastName.en}`, username: '', nationalCode, cards: [], request };
    });
  }

  find(nationalCode: string): Application | undefined {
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
    const {
      firstName,
      lastName,
      gender = 'FEMALE',
    } = applicant ?? {
      ...strangerBehind(nationalCode),
      gender: undefined,
    };
    const details = { firstName, lastName, gender, nationalCode };
    const customer = introduce(details, this.customers.length, mobileNumber, this.now());
    this.customers.push(customer);
    return customer;
  }

  private open(application: Application): void {
    const { product, branchCode, paid, cardAddress, mobileNumber } = application;
    const customer = this.admit(application);
    const number = `${branchCode}-${product.code}-${customer.cif.slice(-7)}-1`;
    openDeposit(this.ledger, customer, number, {
      group: product.group,
      nickname: product.name,
      isTerm: !product.givesMoney,
    });
    if (paid > 0) {
      this.ledger.post({
        time: this.now(),
        category: 'income',
        text: text('افتتاح سپرده', 'Opening of the deposit'),
        entries: [
          { account: OUTSIDE.firstDeposits, amount: -paid },
          { account: number, amount: paid },
        ],
      });
    }
    if (cardAddress) {
      customer.cardRequests.push({
        requestType: 'FIRST_ISSUE',
        requestStatus: 'REGISTERED',
        samePan: false,
        depositNumber: number,
        created: this.now(),
        ...cardAddress,
      });
    }
    this.send(
      mobileNumber,
      `بانک ${ownBank().name.fa}\nسپرده ${number} افتتاح شد.\nDeposit ${number} is open.`,
    );
  }
}
