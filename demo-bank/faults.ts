import { Refusal } from './refusal';

const KINDS = ['refuse', 'silent', 'executed', 'cut', 'late', 'broken', 'garbled', 'update'] as const;

interface Fault {
  readonly path: string;
  /**
   * What the bank does with a request:
   * - refuse: answers with an error and doesn't execute it
   * - silent: neither executes nor answers it
   * - executed: executes it without an answer
   * - cut: like "executed", but breaks the connection, so that devices send the request again by themselves
   * - late: executes it, but answers late
   * - broken: executes it, but answers with an error
   * - garbled: executes it, but answers with `body`
   * - update: executes it, and the answer also demands an update of the app
   */
  readonly kind: (typeof KINDS)[number];
  /**
   * The error with which "refuse" and "broken" answer. Without a key the answer has only a `status`, as from a gateway.
   */
  readonly key?: string;
  /** The HTTP status of "refuse" and "broken". By default "refuse" has the error's usual one, and "broken" 500. */
  readonly status?: number;
  readonly reason?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  /** The body of a "garbled" answer: nothing, or the page of a proxy. */
  readonly body?: string;
  /** Milliseconds until a "late" answer, or until a connection without an answer breaks. If absent, it stays open. */
  readonly delay?: number;
  /** Milliseconds that the bank takes to execute the request, even if the connection breaks meanwhile. */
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
