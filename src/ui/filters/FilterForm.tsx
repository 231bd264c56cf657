import { Fragment, type ReactNode, type RefCallback } from 'react';
import { StyleSheet } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { DateUtils } from '#/utils/dates/DateUtils';
import { BaseComponent } from '../base/BaseComponent';
import { CustomDatePicker } from '../fields/CustomDatePicker';
import { CustomEnumSingleSelect } from '../fields/CustomEnumSingleSelect';
import { AmountInput } from '../inputs/AmountInput';
import { CustomTextInput } from '../inputs/CustomTextInput';
import { FormScroll } from '../screen/FormScroll';
import { ScreenView } from '../screen/ScreenView';

/** What `FilterForm` needs from pickers and form fields. */
interface FilterInput {
  getValue(): { readonly value?: string | number };
  clear(): void;
}

interface TextOptions {
  readonly isNumber?: boolean;
  /** One of `AppConstants.textInputTypes`. It lets customers paste numbers with a country code, blanks and dashes. */
  readonly type?: string;
  readonly maxLength?: number;
}

export type FilterField = {
  readonly title: string;
  readonly value?: string;
} & (
  | {
      readonly kind: 'choice';
      /** The options: the bank's codes, each with its text for customers. */
      readonly texts: Readonly<Record<string, string>>;
    }
  /**
   * A date. Its value is in milliseconds at the beginning of the day in UTC, or with `isDay` a text such as
   * "2026-03-21". While no date is chosen, the picker opens on `opensOn`, with `opensAMonthAgo` on the day a month ago,
   * otherwise on today.
   */
  | {
      readonly kind: 'date';
      readonly opensAMonthAgo?: boolean;
      readonly opensOn?: string;
      readonly isDay?: boolean;
      readonly required?: boolean;
    }
  | { readonly kind: 'amount' }
  | ({ readonly kind: 'text' } & TextOptions)
  /** Any other picker or field. */
  | { readonly kind: 'input'; readonly render: (ref: RefCallback<FilterInput>) => ReactNode }
);

type Fields<Name extends string> = { readonly [Field in Name]?: FilterField };

/** The value of a field. For a choice it is one of the codes. */
type ValueOf<Field> =
  NonNullable<Field> extends { readonly kind: 'choice'; readonly texts: infer Texts }
    ? keyof Texts & string
    : string;
type Values<Form> = { readonly [Name in keyof Form]?: ValueOf<Form[Name]> };

interface FilterFormProps<Form> {
  /** The fields in the order in which they are shown. Undefined ones are left out. */
  readonly fields: Form;
  /** Returns a message if the customer has to correct something before searching. */
  readonly check?: (values: Values<Form>) => string | undefined;
  /** Called with the filled fields only. */
  readonly onSearch: (values: Values<Form>) => void;
  /** Called when the customer clears the form, for lists that then show everything at once. */
  readonly onClear?: () => void;
}

interface Input {
  /** The value as the bank expects it; empty if the field is empty. */
  read(): string;
  clear(): void;
}

function aMonthAgo(): Date {
  const date = DateUtils.now();
  date.setMonth(date.getMonth() - 1);
  return date;
}

/** A form for filtering a list. The filter takes effect only when the customer presses "Search". */
export class FilterForm<Name extends string, Form extends Fields<Name> = Fields<Name>> extends BaseComponent<
  FilterFormProps<Form>
> {
  private readonly inputs = new Map<string, Input>();

  private readonly search = (): void => {
    const filled = [...this.inputs].map(([name, input]) => [name, input.read()]).filter(([, value]) => value);
    const values = Object.fromEntries(filled) as Values<Form>;
    const mistake = this.props.check?.(values);
    if (mistake) this.showMistake(mistake);
    else this.props.onSearch(values);
  };

  private readonly clear = (): void => {
    this.inputs.forEach((input) => input.clear());
    this.props.onClear?.();
  };

  private renderField(name: string, field: FilterField): ReactNode {
    const { title, value } = field;
    const keep = (input: Input) => void this.inputs.set(name, input);
    switch (field.kind) {
      case 'choice':
        return (
          <CustomEnumSingleSelect
            key={name}
            ref={(select) => {
              if (select) keep({ read: () => select.getValue().value ?? '', clear: select.clear });
            }}
            title={title}
            required={false}
            definitionValues={Object.entries(field.texts).map(([code, text]) => ({
              name: code,
              value: text.trim(),
            }))}
            defaultValue={value}
          />
        );
      case 'amount':
        return (
          <AmountInput
            key={name}
            ref={(input) => {
              if (input) keep({ read: () => String(input.getValue()), clear: () => input.setValue('') });
            }}
            placeholder={title}
            required={false}
            defaultValue={value}
            clearButton
          />
        );
      case 'date':
        return (
          <CustomDatePicker
            key={name}
            ref={(picker) => {
              if (!picker) return;
              const read = () => {
                const day = picker.getValue().value;
                return day && !field.isDay ? String(Date.parse(day)) : (day ?? '');
              };
              keep({ read, clear: picker.clear });
            }}
            placeholder={title}
            required={field.required ?? false}
            // Read in UTC, so that the day is the same in all time zones.
            value={value && !field.isDay ? new Date(Number(value)).toISOString().slice(0, 10) : value}
            currentDate={field.opensOn ?? (field.opensAMonthAgo ? aMonthAgo() : undefined)}
            {...System.getInstance().mivoServerConfigs.datePicker}
          />
        );
      case 'text':
        return (
          <TextFilter
            key={name}
            ref={(input) => {
              if (input) keep(input);
            }}
            title={title}
            value={value}
            isNumber={field.isNumber}
            type={field.type}
            maxLength={field.maxLength}
          />
        );
      case 'input':
        return (
          <Fragment key={name}>
            {field.render((input) => {
              if (!input) return;
              keep({ read: () => String(input.getValue().value ?? ''), clear: () => input.clear() });
            })}
          </Fragment>
        );
    }
  }

  override render(): ReactNode {
    const fields = Object.entries<FilterField | undefined>(this.props.fields);
    return (
      <ScreenView
        screenType="Panel"
        paddingHorizontal={0}
        footerButtons={[
          { text: i18n.general.search, icon: Icons.search, onPress: this.search },
          {
            text: i18n.accountInfoScreen.filterModalResetForm,
            icon: Icons.cleaner,
            style: 'secondary',
            onPress: this.clear,
          },
        ]}
      >
        <FormScroll contentContainerStyle={styles.content}>
          {fields.map(([name, field]) => field && this.renderField(name, field))}
        </FormScroll>
      </ScreenView>
    );
  }
}

interface TextFilterProps extends TextOptions {
  readonly title: string;
  readonly value?: string;
}

class TextFilter extends BaseComponent<TextFilterProps, { readonly text: string }> implements Input {
  override state = { text: this.props.value ?? '' };

  read = (): string => this.state.text;

  clear = (): void => this.setState({ text: '' });

  override render(): ReactNode {
    const { title, isNumber, type, maxLength } = this.props;
    return (
      <CustomTextInput
        type={type}
        placeholder={title}
        required={false}
        value={this.state.text}
        number={isNumber}
        keyboardType={isNumber ? 'numeric' : 'default'}
        maxLength={maxLength}
        clearButton
        onClearButtonPress={this.clear}
        onChangeText={(text) => this.setState({ text })}
      />
    );
  }
}

const styles = StyleSheet.create({
  content: { gap: 15, padding: Constants.viewPadding },
});
