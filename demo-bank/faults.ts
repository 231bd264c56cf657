import { Refusal } from './refusal';

const KINDS = ['refuse', 'silent', 'executed', 'cut', 'late', 'garbled', 'update'] as const;

interface Fault {
  readonly path: string;
  /**
   * Refused; not executed and not answered; executed but not answered; the same, and the connection breaks so that
   * devices send the request again by themselves; answered late; executed and answered with another `body`; executed,
   * and the answer demands an update as well.
   */
  readonly kind: (typeof KINDS)[number];
  /** Error that "refuse" answers with. */
  readonly key?: string;
  readonly reason?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  /** What a "garbled" answer says: nothing, or the page of somebody on the way. */
  readonly body?: string;
  /** Milliseconds until a "late" answer, or until an unanswered connection breaks; without it, it hangs. */
  readonly delay?: number;
}

export class Faults {
  private readonly waiting: { fault: Fault; times: number }[] = [];

  add(order: Record<string, unknown>): Fault {
    const { path, kind, key, times = 1, delay } = order;
    const isWhole = (value: unknown) => Number.isInteger(value) && (value as number) >= 0;
    if (typeof path !== 'string' || path === '') throw new TypeError('"path" names the operation.');
    if (!KINDS.includes(kind as Fault['kind'])) throw new TypeError(`"kind" is one of ${KINDS.join(', ')}.`);
    if (kind === 'refuse' && typeof key !== 'string') throw new TypeError('"refuse" needs the error "key".');
    if (kind === 'late' && delay === undefined) throw new TypeError('"late" needs a "delay".');
    if (!isWhole(times) || !isWhole(delay ?? 0))
      throw new TypeError('"times" and "delay" are whole numbers.');
    const fault = { ...order, path: path.replace(/^\//, '') } as Fault;
    this.waiting.push({ fault, times: times as number });
    return fault;
  }

  take(path: string): Fault | undefined {
    const index = this.waiting.findIndex((entry) => entry.fault.path === path);
    const entry = this.waiting[index];
    if (!entry) return undefined;
    entry.times -= 1;
    if (entry.times <= 0) this.waiting.splice(index, 1);
    return entry.fault;
  }

  clear(): void {
    this.waiting.length = 0;
  }
}

export const refusalOf = ({ key = 'general_error', reason, params }: Fault): Refusal =>
  new Refusal(key, { reason, params });
