import { createRef, type ReactNode } from 'react';
import { BaseComponent } from '../base/BaseComponent';
import { SinglePicker } from '../pickers/SinglePicker';

export interface NamedRecord {
  readonly id: string | number;
  readonly name: string;
}

interface Props {
  readonly title: string;
  readonly required?: boolean;
  readonly value?: NamedRecord;
  /** Loads the records. Called when the form opens; the form can be used before they arrive. */
  readonly load: () => Promise<readonly NamedRecord[]>;
  readonly onChoose: (record?: NamedRecord) => void;
}

/** A form field for one record out of a long list that the bank sends in one answer. */
export class RecordPicker extends BaseComponent<Props> {
  private readonly picker = createRef<SinglePicker<NamedRecord>>();
  private records?: Promise<readonly NamedRecord[]>;

  override componentDidMount(): void {
    // A failure is ignored here: when the customer opens the list, it is requested again and shows the error.
    this.load().catch(() => undefined);
  }

  /** Loads the records once. If that fails or there are none, the next call tries again. */
  private load(): Promise<readonly NamedRecord[]> {
    if (!this.records) {
      const forget = () => void (this.records = undefined);
      this.records = this.props.load();
      this.records.then(({ length }) => length === 0 && forget(), forget);
    }
    return this.records;
  }

  clear = (): void => this.picker.current?.clear();

  override render(): ReactNode {
    const { title, required, value, onChoose } = this.props;
    return (
      <SinglePicker<NamedRecord>
        ref={this.picker}
        title={title}
        required={required}
        singlePickerNameField="name"
        singlePickerValueField="id"
        getSinglePickerItems={async () => ({ data: { records: await this.load() } })}
        singlePickerListName="records"
        SinglePickerDefaultValue={value}
        onSinglePickerItemSelected={onChoose}
        onClearButtonPress={() => onChoose()}
      />
    );
  }
}
