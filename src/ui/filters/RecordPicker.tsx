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
  /** Begins with the form, which works also without it. */
  readonly load: () => Promise<readonly NamedRecord[]>;
  readonly onChoose: (record?: NamedRecord) => void;
}

/** One of a long list that the bank sends whole. */
export class RecordPicker extends BaseComponent<Props> {
  private readonly picker = createRef<SinglePicker<NamedRecord>>();
  private records?: Promise<readonly NamedRecord[]>;

  override componentDidMount(): void {
    // Whoever opens the list reads why it isn't there, and can ask again.
    this.load().catch(() => undefined);
  }

  /** Asks again while there are no records. */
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
