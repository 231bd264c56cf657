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
  /** Gives nothing when the bank didn't answer; whether that is told is its own matter. */
  readonly load: () => Promise<readonly NamedRecord[]>;
  readonly onChoose: (record?: NamedRecord) => void;
}

/** One of a long list that the bank sends whole. */
export class RecordPicker extends BaseComponent<Props, { readonly records: readonly NamedRecord[] }> {
  override state = { records: [] as readonly NamedRecord[] };

  private readonly picker = createRef<SinglePicker<NamedRecord>>();

  override async componentDidMount(): Promise<void> {
    const records = await this.props.load();
    if (!this.isClosed) this.setState({ records });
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
        singlePickerDefaultList={this.state.records}
        SinglePickerDefaultValue={value}
        onSinglePickerItemSelected={onChoose}
        onClearButtonPress={() => onChoose()}
      />
    );
  }
}
