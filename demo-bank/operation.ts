import type { IncomingHttpHeaders } from 'node:http';
import type { Customer } from './customers';
import { illegalRequest } from './refusal';
import type { Session } from './sessions';
import type { Language } from './texts';
import type { Part } from './upload';
import type { World } from './world';

interface Kinds {
  text: string;
  number: number;
  /** As a number or as its digits. */
  amount: string | number;
  flag: boolean;
  /** In milliseconds, or a day such as "2026-03-21". */
  time: string | number;
  list: unknown[];
  record: Record<string, unknown>;
}
type Kind = keyof Kinds;
/** The kind of a field of the request; a question mark makes it optional. */
type FieldKind = Kind | `${Kind}?`;
type Fields = Readonly<Record<string, FieldKind>>;
type Value<K> = K extends `${infer Name extends Kind}?` ? Kinds[Name] | undefined : Kinds[K & Kind];
/** What an operation reads from a request with these fields. */
export type InputOf<F extends Fields> = { readonly [Name in keyof F]: Value<F[Name]> };

/**
 * Who may call the operation: anybody, the holder of any session, or only somebody who has reached this stage of the
 * login.
 */
export type Access = 'anyone' | 'session' | 'named' | 'secondFactor' | 'customer';

export interface Call<A extends Access = Access, I = Record<string, unknown>> {
  readonly world: World;
  readonly input: I;
  readonly language: Language;
  readonly headers: IncomingHttpHeaders;
  readonly session: A extends 'anyone' ? Session | undefined : Session;
  readonly customer: A extends 'named' | 'customer' | 'secondFactor' ? Customer : Customer | undefined;
  /** Parts of an upload. */
  readonly parts: readonly Part[];
  /** The bank's public key. */
  readonly publicKey: string;
  /**
   * The secret shared with the holder of this public key. The encryption of requests and answers uses another secret.
   */
  agree(publicKey: string): Buffer;
  /** Sends cookies of this session with the answer. */
  setSession(session: Session): void;
}

interface Definition<A extends Access, F extends Fields> {
  readonly method: 'GET' | 'POST' | 'UPLOAD';
  readonly path: string;
  readonly access: A;
  readonly fields?: F;
  answer(call: Call<A, InputOf<F>>): unknown;
}

export interface Operation {
  readonly method: 'GET' | 'POST' | 'UPLOAD';
  readonly path: string;
  readonly access: Access;
  readonly fields: Fields;
  answer(call: Call): unknown;
}

export function operation<A extends Access, const F extends Fields = Record<never, never>>(
  definition: Definition<A, F>,
): Operation {
  // The cast is safe: the server checks access and fields before it calls `answer`.
  return { fields: {}, ...definition } as unknown as Operation;
}

const holds: { readonly [K in Kind]: (value: unknown) => boolean } = {
  text: (value) => typeof value === 'string',
  number: (value) => Number.isFinite(value),
  amount: (value) => typeof value === 'string' || Number.isFinite(value),
  flag: (value) => typeof value === 'boolean',
  time: (value) => Number.isFinite(value) || (typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value)),
  list: Array.isArray,
  record: (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
};

/** A query string has only texts, so numbers and flags are converted back. */
function readQueryValue(value: unknown, kind: Kind): unknown {
  if (typeof value !== 'string') return value;
  if (kind === 'number' && value.trim() !== '') return Number(value);
  if (kind === 'flag' && /^(true|false)$/.test(value)) return value === 'true';
  return value;
}

export function readFields(fields: Fields, given: Record<string, unknown>, isQuery: boolean) {
  const unknown = Object.keys(given).find((name) => !Object.hasOwn(fields, name));
  if (unknown !== undefined) throw illegalRequest(`The field "${unknown}" is unknown here.`);
  const input: Record<string, unknown> = {};
  for (const [name, declared] of Object.entries(fields)) {
    const isOptional = declared.endsWith('?');
    const kind = declared.replace('?', '') as Kind;
    const value = isQuery ? readQueryValue(given[name], kind) : given[name];
    if (value === undefined || (isOptional && value === null)) {
      if (!isOptional) throw illegalRequest(`The field "${name}" is missing.`);
    } else if (holds[kind](value)) {
      input[name] = value;
    } else {
      throw illegalRequest(`The field "${name}" is no ${kind}.`);
    }
  }
  return input;
}
