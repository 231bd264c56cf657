import { Command, type CommandKind, hasRecord } from './Command';
import { admitDoubt } from './failures';
import type { Fields } from './fields';
import type { Repetition } from './Networking';
import type { ServerResponse } from './ServerResponse';

export type Operation<Params, Answer> = (params: Params) => Promise<ServerResponse<Answer>>;

type PlainOperation<Answer> = () => Promise<ServerResponse<Answer>>;

type CommandOperation<Params, Answer> = (params: Params) => Command<Answer>;

export type Send = <Data>(payload: object | undefined) => Promise<ServerResponse<Data>>;

/** Takes those of the named fields out of a record that hold something. */
export function pick<Source extends object, Name extends string & keyof Source>(
  source: Source,
  ...names: readonly Name[]
): Pick<Source, Name> {
  const filled = names.filter((name) => source[name] !== undefined).map((name) => [name, source[name]]);
  return Object.fromEntries(filled) as Pick<Source, Name>;
}

/** Takes the fields of these names out of a record; see `Fields` for the question marks. */
function pickMarked<Name extends string>(...marked: readonly Name[]) {
  const names = marked.map((name) => name.replace('?', '')) as (string & keyof Fields<Name>)[];
  return (source: Fields<Name>) => pick(source, ...names);
}

/** One request to the bank, in the shapes that operations give it. */
export class Request<Answer> {
  constructor(readonly send: Send) {}

  /** For what the bank keeps for the customer: without an answer he reads that it may have done so. */
  keeps(): Request<Answer> {
    return new Request((payload) => this.send<never>(payload).catch(admitDoubt));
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

  /** Sends an empty record, which travels encrypted; `nothing` sends none. */
  empty(): PlainOperation<Answer> {
    return () => this.send({});
  }

  nothing(): PlainOperation<Answer> {
    return () => this.send(undefined);
  }
}

type SendCommand = (payload: object, repetition: Repetition) => Promise<ServerResponse>;

/** Writes out a command, for what can't be taken back, and sends nothing. Its forms are those of `Request`. */
export class CommandForm<Answer = unknown> {
  constructor(
    private readonly kind: CommandKind,
    private readonly send: SendCommand,
    private readonly tells?: (answer: unknown) => boolean,
  ) {}

  /**
   * For orders that the bank answers with a record: without one nobody knows whether they are carried out.
   * @param isTelling for records that may leave it open.
   */
  answers<Told extends object>(isTelling?: (answer: Partial<Told>) => boolean): CommandForm<Told> {
    const tells = (answer: unknown) => hasRecord(answer) && isTelling?.(answer as Partial<Told>) !== false;
    return new CommandForm(this.kind, this.send, tells);
  }

  /** For orders that the bank also answers without a record. */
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
