import type { EnumEntry } from './EnumEntry';

/** One field of a form as the bank describes it. */
export interface FormParameter {
  readonly id: string;
  readonly type?: string;
  readonly title?: string;
  readonly required?: boolean;
  readonly minLength?: number;
  readonly maxLength?: number;
  readonly validationPattern?: string;
  readonly value?: {
    /** Chooses the field. */
    readonly valueType?: string;
    readonly values?: unknown;
    /** The field's options: each kind has its own. */
    readonly definitionValues?: Readonly<Record<string, unknown>> | readonly EnumEntry[];
    readonly rowData?: unknown;
  };
}

interface TableColumn {
  readonly parameterDto: FormParameter;
}

export interface TableCell {
  /** The id of the column's parameter. */
  readonly columnName?: string;
  readonly value?: unknown;
  /** Read in place of the value. */
  readonly titleValue?: string;
}

export interface TableRow {
  readonly columnValues?: readonly TableCell[];
}

export interface TableDefinition {
  readonly columns?: readonly TableColumn[];
  readonly rowAddable?: boolean;
  readonly rowRemovable?: boolean;
  readonly minRowCount?: number;
  readonly maxRowCount?: number;
}
