import { Refusal } from './refusal';

const KINDS = ['refuse', 'silent', 'executed', 'cut', 'late', 'broken', 'garbled', 'update'] as const;

interface Fault {
  readonly path: string;
  /**
   * Refused; not executed and not answered; executed but not answered; the same, and the connection breaks so that
   * devices send the request again by themselves; answered late; executed and answered with an error; executed and
   * answered with another `body`; executed, and the answer demands an update as well.
   */
  readonly kind: (typeof KINDS)[number];
  /** Error that "refuse" and "broken" answer with; a gateway has none, and tells nothing but its `status`. */
  readonly key?: string;
  /** Of that answer; otherwise the usual one of a refusal, and 500 of a bank that has broken down. */
  readonly status?: number;
  readonly reason?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  /** What a "garbled" answer says: nothing, or the page of somebody on the way. */
  readonly body?: string;
  /** Milliseconds until a "late" answer, or until an unanswered connection breaks; without it, it hangs. */
  readonly delay?: number;
  /** Milliseconds that the bank needs before it executes, whatever becomes of the connection meanwhile. */
  readonly work?: number;
}

export class Faults {
  private readonly waiting: { fault: Fault; times: number }[] = [];

  add(order: Record<string, unknown>): Fault {
    const { path, kind, key, status, times = 1, delay, work } = order;
    const isWhole = (value: unknown) => Number.isInteger(value) && (value as number) >= 0;
    if (typeof path !== 'string' || path === '') throw new TypeError('"path" names the operation.');
    if (!KINDS.includes(kind as Fault['kind'])) throw new TypeError(`"kind" is one of ${KINDS.join(', ')}.`);
    if (kind === 'refuse' && typeof key !== 'string' && status === undefined)
      throw new TypeError('"refuse" needs the error "key", or a "status".');
    if (kind === 'late' && (delay ?? work) === undefined) throw new TypeError('"late" needs a "delay".');
    if (![times, status ?? 0, delay ?? 0, work ?? 0].every(isWhole))
      throw new TypeError('"times", "status", "delay" and "work" are whole numbers.');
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

/** The error that "refuse" and "broken" answer with. */
export function errorOf({ kind, key, reason, params, ...fault }: Fault): Pick<Refusal, 'status' | 'body'> {
  const { status = kind === 'broken' ? 500 : undefined } = fault;
  if (key === undefined) return { status: status ?? 400, body: { error: { code: status } } };
  return new Refusal(key, { status, reason, params });
}
