import { BillBook } from './bills';
import type { Books } from './books';
import { CashDesk } from './cash';
import { ChequeRegistry } from './ChequeRegistry';
import { createCustomers } from './createCustomers';
import type { Customer } from './customers';
import { Faults } from './faults';
import { GiftShop } from './giftCards';
import { Generators } from './generators';
import { KartablBook } from './KartablBook';
import { Ledger } from './ledger';
import { lendToStrangers, type Loan } from './loans';
import { OUTSIDE } from './past';
import { writePastCheques } from './pastCheques';
import { fillKartabls } from './pastKartabls';
import { orderInThePast } from './pastOrders';
import { transferWhatIsDue } from './paymentOrders';
import { notifyOwners } from './phones';
import { ProcessBook } from './processes/ProcessBook';
import { PushService } from './PushService';
import { Reception } from './Reception';
import { Sessions } from './sessions';
import { SignableDocuments } from './SignableDocuments';
import { SignatureRequests } from './SignatureRequests';
import { TransferBook } from './TransferBook';
import type { Part } from './upload';
import type { Visit } from './widgets';

export interface Message {
  readonly time: number;
  readonly to: string;
  readonly text: string;
}

/** A request as it came in, before anything was decrypted. */
export interface LoggedRequest {
  readonly time: number;
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, unknown>>;
  readonly body: string;
  status?: number;
}

const KEPT_REQUESTS = 1000;

/** Everything that changes while the bank runs. */
export class World implements Books {
  readonly ledger = new Ledger((posting) => {
    // Earlier postings are made-up history, of which customers aren't notified.
    if (posting.time < this.opened) return;
    this.postings += 1;
    notifyOwners(this, posting);
  });
  /** How often money has moved since the bank was opened. */
  postings = 0;
  /** Paths of the operations that have moved money. */
  readonly paidBy = new Set<string>();
  readonly pushes = new PushService();
  readonly signatureRequests = new SignatureRequests();
  readonly sessions: Sessions;
  readonly faults = new Faults();
  readonly generators: Generators;
  readonly transfers = new TransferBook();
  readonly bills = new BillBook();
  /** Payments for services of other organisations. Each can be made only once. */
  readonly paidServices = new Set<string>();
  /** IBANs by which businesses may take payments, and the requests about them. */
  readonly polPay = { ibans: new Set<string>(), trackIds: new Set<string>() };
  readonly cash: CashDesk;
  readonly gifts: GiftShop;
  readonly cheques: ChequeRegistry;
  readonly processes: ProcessBook;
  readonly kartabls: KartablBook;
  readonly documents: SignableDocuments;
  readonly customers: readonly Customer[];
  readonly reception: Reception;
  readonly strangersLoans: readonly Loan[];
  /** Passwords of people whom the bank knows only by their mobile number. */
  readonly mobileUsers = new Map<string, string>();
  readonly messages: Message[] = [];
  /** Visits to the sites of partners, by their token. */
  readonly visits = new Map<string, Visit>();
  readonly log: LoggedRequest[] = [];
  readonly crashReports: Part[] = [];
  /** Texts of the app that the bank words differently, by their path. */
  texts: Readonly<Record<string, string>> = {};
  /** What the bank tells about a newer app, in the form the app reads. */
  update: Readonly<Record<string, unknown>> | undefined;
  /** A message from the bank to all customers. */
  note: string | undefined;
  /** Changes to the default configuration. */
  configuration: Readonly<Record<string, unknown>> = {};

  readonly opened: number;
  private ahead = 0;

  constructor(
    seed: string,
    private readonly clock: () => number,
  ) {
    const { now } = this;
    this.opened = now();
    // Sessions use the real clock, so that nobody is logged out when the bank's clock is moved.
    this.sessions = new Sessions(clock);
    this.generators = new Generators(clock);
    this.cash = new CashDesk(this.ledger, now);
    this.gifts = new GiftShop(seed, now);
    this.processes = new ProcessBook(now);
    for (const name of Object.values(OUTSIDE)) {
      this.ledger.openOutside(name, name === OUTSIDE.foreign ? 'USD' : 'IRR');
    }
    const customers = createCustomers(seed, now(), this.ledger);
    this.customers = customers;
    this.reception = new Reception(customers, this.ledger, now, (to, words) => this.send(to, words));
    this.processes.beginFor(this.customers);
    this.gifts.rememberPurchases(this.customers, this.ledger);
    this.cheques = new ChequeRegistry(this.customers, this.ledger, now);
    writePastCheques(this.cheques, this.customers, now());
    this.cheques.open();
    this.strangersLoans = lendToStrangers(this.ledger, now());
    orderInThePast(this);
    transferWhatIsDue(this);
    this.kartabls = new KartablBook(now);
    fillKartabls(this);
    this.documents = new SignableDocuments(customers, now);
  }

  readonly now = (): number => this.clock() + this.ahead;

  /** Moves the bank's clock ahead. */
  moveClock(time: number): void {
    this.ahead += time;
  }

  send(to: string, text: string): void {
    this.messages.push({ time: this.now(), to, text });
  }

  record(request: LoggedRequest): void {
    this.log.push(request);
    if (this.log.length > KEPT_REQUESTS) this.log.shift();
  }
}
