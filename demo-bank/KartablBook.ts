import type { Customer } from './customers';
import type { Currency } from './ledger';
import { Refusal } from './refusal';
import type { Text } from './texts';

export type KartablRole = 'CREATOR' | 'APPROVER' | 'EXECUTOR' | 'STAKE_HOLDER';
export type KartablAction = 'CREATE' | 'APPROVE' | 'DENY' | 'EXECUTE' | 'CANCEL';

export interface KartablMember {
  readonly customer: Customer;
  readonly role: KartablRole;
  last?: { readonly action: KartablAction; readonly time: number; readonly note?: Text | string };
}

export interface Kartabl {
  readonly kartablId: string;
  readonly serviceName: string;
  readonly created: number;
  readonly expires: number;
  readonly source: string;
  /** In whole units of the currency, such as dollars, not cents. */
  readonly amount?: number;
  readonly currency: Currency;
  readonly description: Text;
  readonly members: readonly KartablMember[];
  /** Further fields of the request, which differ from service to service. */
  readonly details: Readonly<Record<string, unknown>>;
  /** Moves the money and returns the bank's reference number. */
  readonly carryOut?: () => string;
  referenceId?: string;
  status: string;
  problem?: Refusal;
  readonly viewers: Set<Customer>;
}

/**
 * What one of the people who take part in a request can still do with it. Money moves only after all approvers have
 * agreed.
 */
export function openActions({ status, members }: Kartabl, customer: Customer): readonly KartablAction[] {
  const own = members.filter((member) => member.customer === customer);
  const holds = (role: KartablRole) => own.some((member) => member.role === role);
  const actions: KartablAction[] = [];
  if (status === 'WAITING_OR_CREATED' && own.some(({ role, last }) => role === 'APPROVER' && !last)) {
    actions.push('APPROVE', 'DENY');
  }
  if (status === 'APPROVED' && holds('EXECUTOR')) actions.push('EXECUTE');
  if (['WAITING_OR_CREATED', 'APPROVED'].includes(status) && holds('CREATOR')) actions.push('CANCEL');
  return actions;
}

const DOER: Readonly<Record<KartablAction, KartablRole>> = {
  CREATE: 'CREATOR',
  CANCEL: 'CREATOR',
  APPROVE: 'APPROVER',
  DENY: 'APPROVER',
  EXECUTE: 'EXECUTOR',
};

interface Decision {
  readonly kartablId: string;
  readonly action: KartablAction;
  readonly customer: string;
}

/** Requests that several people must approve. */
export class KartablBook {
  private readonly kartabls: Kartabl[] = [];
  /** What customers have decided since the bank opened. */
  readonly decisions: Decision[] = [];

  constructor(private readonly now: () => number) {}

  add(kartabl: Kartabl): void {
    this.kartabls.push(kartabl);
  }

  /** The customer's requests, the newest first. */
  listFor(customer: Customer): readonly Kartabl[] {
    this.closeExpired();
    return this.kartabls
      .filter(({ members }) => members.some((member) => member.customer === customer))
      .sort((one, other) => other.created - one.created);
  }

  find(customer: Customer, id: unknown): Kartabl {
    const kartabl = this.listFor(customer).find(({ kartablId }) => kartablId === id);
    if (!kartabl) throw new Refusal('kartabl_not_found_exception');
    return kartabl;
  }

  /** Finds a request. Throws if the customer can't take this action, or can't any more. */
  admit(customer: Customer, id: unknown, action: KartablAction): Kartabl {
    const kartabl = this.find(customer, id);
    if (!openActions(kartabl, customer).includes(action)) {
      throw new Refusal('kartabl_not_approvable_for_user_error');
    }
    return kartabl;
  }

  act(customer: Customer, id: unknown, action: KartablAction, note?: string): void {
    const kartabl = this.admit(customer, id, action);
    const { members, kartablId } = kartabl;
    const member = members.find((one) => one.customer === customer && one.role === DOER[action]);
    if (member) member.last = { action, time: this.now(), note };
    this.decisions.push({ kartablId, action, customer: customer.username });
    if (action === 'DENY') kartabl.status = 'DENIED';
    else if (action === 'CANCEL') kartabl.status = 'CANCELLED';
    else if (action === 'EXECUTE') this.execute(kartabl);
    else if (members.every(({ role, last }) => role !== 'APPROVER' || last)) kartabl.status = 'APPROVED';
  }

  /** A request that fails here is closed; it can't be executed again. */
  private execute(kartabl: Kartabl): void {
    try {
      kartabl.referenceId = kartabl.carryOut?.();
      kartabl.status = 'SUCCESSFUL';
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      kartabl.status = 'UNSUCCESSFUL';
      kartabl.problem = error;
      throw error;
    }
  }

  private closeExpired(): void {
    for (const kartabl of this.kartabls) {
      const isOpen = ['WAITING_OR_CREATED', 'APPROVED'].includes(kartabl.status);
      if (isOpen && kartabl.expires < this.now()) kartabl.status = 'EXPIRED';
    }
  }
}
