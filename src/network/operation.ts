import type { RetryMethod } from '#/app/QueuedServiceCall';
import type { ServerResponse } from './ServerResponse';

/** Ends the arguments of every operation: the caller, and what he runs again after a new session, with which arguments. */
export type Retry = [scope?: object, method?: RetryMethod, ...methodParams: unknown[]];

export type Fields<Name extends string> = { readonly [Key in Name]?: unknown };

/** Callers that read more of the answer than is named here give its type themselves. */
export type Operation<Params, Answer> = <Data = Answer>(
  params: Params,
  ...retry: Retry
) => Promise<ServerResponse<Data>>;

export type PlainOperation<Answer> = <Data = Answer>(...retry: Retry) => Promise<ServerResponse<Data>>;

export type Send = <Data>(payload: object | undefined, retry: Retry) => Promise<ServerResponse<Data>>;

export function pick<Name extends string>(source: Fields<Name>, ...names: readonly Name[]): Fields<Name> {
  const picked: { [Key in Name]?: unknown } = {};
  for (const name of names) if (source[name] !== undefined) picked[name] = source[name];
  return picked;
}

/** One request to the bank, in the shapes that operations give it. */
export class Request<Answer> {
  constructor(readonly send: Send) {}

  /** Sends these fields of the caller's record and no others. */
  fields<Name extends string>(...names: readonly Name[]): Operation<Fields<Name>, Answer> {
    return (params, ...retry) => this.send(pick(params, ...names), retry);
  }

  /** Sends the caller's record as it is. */
  record<Params extends object = object>(): Operation<Params, Answer> {
    return (params, ...retry) => this.send(params, retry);
  }

  /** Sends what `build` makes of the caller's arguments. */
  from<Params>(build: (params: Params) => object): Operation<Params, Answer> {
    return (params, ...retry) => this.send(build(params), retry);
  }

  /** An empty record still travels encrypted; see `nothing`. */
  empty(): PlainOperation<Answer> {
    return (...retry) => this.send({}, retry);
  }

  nothing(): PlainOperation<Answer> {
    return (...retry) => this.send(undefined, retry);
  }
}
