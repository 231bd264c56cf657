import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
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
  /** When it fails, only those who open the list read of it: the rest of the form still works. */
  readonly load: () => Promise<readonly NamedRecord[]>;
  readonly onChoose: (record?: NamedRecord) => void;
}

interface State {
  readonly records: readonly NamedRecord[];
  readonly hasFailed: boolean;
}

/** One of a long list that the bank sends whole. */
export class RecordPicker extends BaseComponent<Props, State> {
  override state: State = { records: [], hasFailed: false };

  private readonly picker = createRef<SinglePicker<NamedRecord>>();

  override componentDidMount(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await this.props.load().then(
      (records) => ({ records, hasFailed: false }),
      () => ({ records: [], hasFailed: true }),
    );
    if (!this.isClosed) this.setState(answer);
  }

  clear = (): void => this.picker.current?.clear();

  override render(): ReactNode {
    const { title, required, value, onChoose } = this.props;
    const { records, hasFailed } = this.state;
    return (
      <SinglePicker<NamedRecord>
        ref={this.picker}
        title={title}
        required={required}
        singlePickerNameField="name"
        singlePickerValueField="id"
        singlePickerDefaultList={records}
        emptyMessage={hasFailed ? i18n.exceptions.general_unknown : undefined}
        SinglePickerDefaultValue={value}
        onSinglePickerItemSelected={onChoose}
        onClearButtonPress={() => onChoose()}
      />
    );
  }
}
