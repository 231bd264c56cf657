import { Command, type CommandKind, hasRecord } from './Command';
import { admitDoubt } from './failures';
import type { Fields } from './fields';
import { Networking, type Repetition } from './Networking';
import type { ServerResponse } from './ServerResponse';

export type Operation<Params, Answer> = (params: Params) => Promise<ServerResponse<Answer>>;

type PlainOperation<Answer> = () => Promise<ServerResponse<Answer>>;

type CommandOperation<Params, Answer> = (params: Params) => Command<Answer>;

export type Send = <Data>(payload: object | undefined) => Promise<ServerResponse<Data>>;

/** Copies the named fields of a record, except those that are undefined. */
export function pick<Source extends object, Name extends string & keyof Source>(
  source: Source,
  ...names: readonly Name[]
): Pick<Source, Name> {
  const filled = names.filter((name) => source[name] !== undefined).map((name) => [name, source[name]]);
  return Object.fromEntries(filled) as Pick<Source, Name>;
}

/** Copies the named fields of a record. The names may end in a question mark, as in `Fields`. */
function pickMarked<Name extends string>(...marked: readonly Name[]) {
  const names = marked.map((name) => name.replace('?', '')) as (string & keyof Fields<Name>)[];
  return (source: Fields<Name>) => pick(source, ...names);
}

/** A request to one address of the bank. Its methods turn it into an operation, and say what that operation sends. */
export class Request<Answer> {
  constructor(readonly send: Send) {}

  /** For requests that save something for the customer. If no answer comes, he reads that it may have been saved. */
  keeps(): Request<Answer> {
    return new Request((payload) =>
      this.send<never>(payload).finally(Networking.outdateOngoing).catch(admitDoubt),
    );
  }

  /** Sends these fields of the caller's record and no others. */
  fields<Name extends string>(...names: readonly Name[]): Operation<Fields<Name>, Answer> {
    const read = pickMarked(...names);
    return (params) => this.send(read(params));
  }

  /** Sends the caller's record as it is. */
  record<Params extends object = object>(): Operation<Params, Answer> {
    return (params) => this.send(params);
  }

  /** Sends what `build` makes of the caller's arguments. */
  from<Params>(build: (params: Params) => object): Operation<Params, Answer> {
    return (params) => this.send(build(params));
  }

  /** Sends an empty record, which is encrypted like any other; `nothing` sends no record at all. */
  empty(): PlainOperation<Answer> {
    return () => this.send({});
  }

  nothing(): PlainOperation<Answer> {
    return () => this.send(undefined);
  }
}

type SendCommand = (payload: object, repetition: Repetition) => Promise<ServerResponse>;

/**
 * Creates `Command`s for operations that can't be taken back, and sends nothing itself. It has the same methods as
 * `Request`.
 */
export class CommandForm<Answer = unknown> {
  constructor(
    private readonly kind: CommandKind,
    private readonly send: SendCommand,
    private readonly tells?: (answer: unknown) => boolean,
  ) {}

  /**
   * For orders that the bank answers with a record. Without that record nobody knows whether the order was carried out.
   * @param isTelling checks whether the record says what became of the order.
   */
  answers<Told extends object>(isTelling?: (answer: Partial<Told>) => boolean): CommandForm<Told> {
    const tells = (answer: unknown) => hasRecord(answer) && isTelling?.(answer as Partial<Told>) !== false;
    return new CommandForm(this.kind, this.send, tells);
  }

  /** For orders that the bank may carry out without answering with a record. */
  mayAnswer<Told>(): CommandForm<Told> {
    return new CommandForm(this.kind, this.send);
  }

  write(payload: object): Command<Answer> {
    return new Command(this.kind, (repetition) => this.send(payload, repetition), this.tells);
  }

  fields<Name extends string>(...names: readonly Name[]): CommandOperation<Fields<Name>, Answer> {
    const read = pickMarked(...names);
    return (params) => this.write(read(params));
  }

  record<Params extends object = object>(): CommandOperation<Params, Answer> {
    return (params) => this.write(params);
  }

  from<Params>(build: (params: Params) => object): CommandOperation<Params, Answer> {
    return (params) => this.write(build(params));
  }
}
