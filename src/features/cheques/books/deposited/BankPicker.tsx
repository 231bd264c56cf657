import { Component, type ReactNode } from 'react';
import type { SystemBank } from '#/app/Bank';
import { i18n } from '#/i18n';
import { CustomText, CustomTextInput, openSheet } from '#/kit/ui';
import { Icons } from '#/theme/Icons';
import { normalizeSearch } from '#/ui/lists/normalizeSearch';
import { RecordSheet } from '#/ui/pickers/RecordSheet';
import { findBank, loadBanks } from './depositedFilter';

interface Props {
  readonly title: string;
  /** The code of the bank chosen before. */
  readonly defaultValue?: string;
}

/** One of the banks that take part in the interbank systems. */
export class BankPicker extends Component<Props, { readonly chosen?: SystemBank }> {
  override state = { chosen: findBank(this.props.defaultValue) };

  getValue = () => ({ value: this.state.chosen?.code });

  clear = (): void => this.setState({ chosen: undefined });

  private readonly open = async (): Promise<void> => {
    const chosen = await openSheet(RecordSheet<SystemBank>, {
      title: this.props.title,
      load: async () => ({ items: await loadBanks() }),
      holds: ({ name }, wanted) => normalizeSearch(name).includes(wanted),
      keyOf: ({ code }) => code,
      describe: ({ name }) => <CustomText>{name}</CustomText>,
      chosen: this.state.chosen?.code,
      emptyMessage: i18n.exceptions.general_unknown,
    }).answer;
    if (chosen) this.setState({ chosen });
  };

  override render(): ReactNode {
    const { title } = this.props;
    const open = () => void this.open();
    return (
      <CustomTextInput
        placeholder={title}
        value={this.state.chosen?.name ?? ''}
        editable={false}
        onPress={open}
        clearButton
        onClearButtonPress={this.clear}
        buttons={[{ icon: Icons.down, onPress: open, accessibilityLabel: title }]}
      />
    );
  }
}
