import { OFFICES } from '../branches';
import { illegalRequest } from '../refusal';
import type { Language, Text } from '../texts';

type Fields = Readonly<Record<string, unknown>>;

/** One choice of a field: the app shows its `text` and sends its `name`. */
export interface Choice {
  readonly name: string;
  readonly text: Text;
}

export type Kind =
  | 'BOOLEAN'
  | 'STRING'
  | 'NUMBER'
  | 'AMOUNT'
  | 'DESCRIPTION'
  | 'PASSWORD'
  | 'DATE'
  | 'ENUM_SINGLE_SELECT'
  | 'ENUM_MULTI_SELECT'
  | 'DEPOSIT'
  | 'CARD'
  | 'LOAN'
  | 'IBAN'
  | 'BRANCH'
  | 'FILE'
  | 'IMAGE'
  | 'BARCODE'
  | 'TABLE';

export interface Field {
  readonly id: string;
  readonly kind: Kind;
  readonly title: Text;
  readonly isRequired?: boolean;
  readonly minLength?: number;
  readonly maxLength?: number;
  readonly pattern?: string;
  /** The app only shows this field and never sends it. */
  readonly isConstant?: boolean;
  readonly preset?: (language: Language) => unknown;
  readonly choices?: readonly Choice[];
  /** Filters and settings for fields in which the customer chooses an account. */
  readonly options?: Fields;
  readonly table?: {
    readonly columns: readonly Field[];
    readonly minRows: number;
    readonly maxRows: number;
  };
}

/**
 * The answers to one step by field ID. The app sends a list of values for each input; if only one value is allowed, it
 * is stored without the list.
 */
export type Answers = Readonly<Record<string, unknown>>;

const TEXTS: readonly Kind[] = ['STRING', 'NUMBER', 'AMOUNT', 'DESCRIPTION', 'PASSWORD'];

const DECIMAL = /^\d+(\.\d+)?$/;

const SHAPES: { readonly [K in Kind]?: RegExp } = {
  BOOLEAN: /^(true|false)$/,
  NUMBER: DECIMAL,
  AMOUNT: DECIMAL,
  DATE: /^\d{4}-\d\d-\d\d$/,
  CARD: /^\d+$/,
  IBAN: /^\d{24}$/,
};

const isFile = (kind: Kind): boolean => kind === 'FILE' || kind === 'IMAGE';

function describeOptions({ kind, choices, options, table }: Field, language: Language, filled: unknown) {
  if (choices) {
    const active = Array.isArray(filled) ? filled : [];
    return choices.map(({ name, text }) => ({ name, value: text[language], active: active.includes(name) }));
  }
  if (table) {
    return {
      columns: table.columns.map((column) => ({ parameterDto: describeField(column, language) })),
      rowAddable: true,
      rowRemovable: true,
      minRowCount: table.minRows,
      maxRowCount: table.maxRows,
    };
  }
  return kind === 'AMOUNT' ? { CURRENCY: ['IRR'] } : options;
}

function describeFilling({ kind, isConstant }: Field, filled: unknown): Fields {
  if (kind === 'TABLE') return { rowData: (filled as Fields | undefined)?.values };
  // The bank doesn't send back files that it got from the customer.
  if (isFile(kind)) return isConstant ? (filled as Fields) : {};
  return { values: filled };
}

/** Describes a field to the app, filled with the customer's earlier answer. */
export function describeField(field: Field, language: Language, answer?: unknown): Fields {
  const { id, kind, title, isRequired, minLength, maxLength, pattern, isConstant, preset } = field;
  const filled = answer ?? preset?.(language);
  return {
    id,
    type: isConstant ? 'CONSTANT' : 'VARIABLE',
    title: title[language],
    required: isRequired === true,
    minLength,
    maxLength,
    validationPattern: pattern,
    value: {
      valueType: kind,
      definitionValues: describeOptions(field, language, filled),
      ...describeFilling(field, filled),
    },
  };
}

function refuse({ id }: Field, why: string): never {
  throw illegalRequest(`The field "${id}" ${why}.`);
}

function checkText(field: Field, text: unknown): string {
  const { kind, choices, minLength = 0, maxLength = Infinity, pattern = '' } = field;
  if (typeof text !== 'string' || text === '') return refuse(field, 'has an entry that is no text');
  if (text.length < minLength || text.length > maxLength) return refuse(field, 'is too short or too long');
  if (!new RegExp(pattern).test(text) || !(SHAPES[kind]?.test(text) ?? true)) {
    return refuse(field, `has an entry of another form: "${text}"`);
  }
  if (choices && !choices.some(({ name }) => name === text)) return refuse(field, `offers no "${text}"`);
  if (kind === 'BRANCH' && !OFFICES.some(({ code }) => code === text)) refuse(field, 'names no branch');
  return text;
}

function checkFile(field: Field, value: Fields): Fields {
  const { fileName, fileType, values } = value;
  const [content] = Array.isArray(values) ? (values as unknown[]) : [];
  if (!fileName || !String(fileType).includes('/') || typeof content !== 'string' || content === '') {
    refuse(field, 'holds no file');
  }
  return value;
}

function checkTable(field: Field, { values }: Fields): Fields {
  const { columns = [], minRows = 0, maxRows = 0 } = field.table ?? {};
  if (!Array.isArray(values) || values.length < minRows || values.length > maxRows) {
    return refuse(field, 'has too few or too many rows');
  }
  for (const row of values as readonly { readonly columnValues?: readonly Fields[] }[]) {
    const cells = row.columnValues ?? [];
    if (cells.some(({ columnName }) => !columns.some(({ id }) => id === columnName))) {
      refuse(field, 'has a cell of no column');
    }
    for (const column of columns) {
      const cell = cells.find(({ columnName }) => columnName === column.id);
      if (cell) checkValue(column, cell.value);
      else if (column.isRequired) refuse(column, 'is left out in a row');
    }
  }
  return { values };
}

function checkValue(field: Field, value: unknown): unknown {
  switch (field.kind) {
    case 'TABLE':
      return checkTable(field, value as Fields);
    case 'FILE':
    case 'IMAGE':
      return checkFile(field, value as Fields);
    case 'ENUM_MULTI_SELECT':
      return (value as readonly unknown[]).map((entry) => checkText(field, entry));
    default:
      return checkText(field, value);
  }
}

/** Reads the value of a field. Throws if the app hasn't sent it in the form that this kind of field needs. */
function checkEntry(field: Field, { type, value, isSecure }: Fields): unknown {
  const { kind } = field;
  const wanted = kind === 'TABLE' ? 'table' : isFile(kind) ? 'file' : 'input';
  if (type !== wanted) refuse(field, `comes as "${String(type)}"`);
  if (isSecure !== (TEXTS.includes(kind) ? kind === 'PASSWORD' : undefined))
    refuse(field, 'is secure or not');
  if (wanted !== 'input') return checkValue(field, value);
  if (!Array.isArray(value) || value.length === 0) return refuse(field, 'has no list of values');
  if (kind === 'ENUM_MULTI_SELECT') return checkValue(field, value);
  if (value.length > 1) refuse(field, 'has more than one value');
  return checkValue(field, value[0]);
}

/** Reads what an app sends for a step. Throws for anything that the app's form should have prevented. */
export function readAnswers(fields: readonly Field[], parameters: readonly unknown[]): Answers {
  const answers: Record<string, unknown> = {};
  for (const entry of parameters as readonly Fields[]) {
    const field = fields.find(({ id }) => id === entry.id);
    if (!field || field.isConstant || field.id in answers) {
      throw illegalRequest(`"${String(entry.id)}" can't be entered here, or came twice.`);
    }
    answers[field.id] = checkEntry(field, entry);
  }
  const missing = fields.find(
    ({ id, isRequired, isConstant }) => isRequired && !isConstant && !(id in answers),
  );
  if (missing) refuse(missing, 'is required');
  return answers;
}
