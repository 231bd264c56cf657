import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomDatePicker,
  CustomTextInput,
  FormScroll,
  InfoPanel,
  Order,
  PageLock,
  ScreenView,
} from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { booksOf, findNote, type PlaceOfSheet, type SheetNote, writeUnlessMistakable } from './sheetOrders';

interface Props extends PlaceOfSheet {
  readonly amount?: number;
  readonly date?: number;
  readonly description?: string;
}

const LONGEST_NOTE = 150;

/** The form for the customer's own note about the cheque on one of his sheets. */
export class RegisterChequeSheetAmount extends BaseScreen<Props, { readonly description: string }> {
  override state = { description: this.props.description ?? '' };

  private readonly amount = createRef<AmountInput>();
  private readonly date = createRef<CustomDatePicker>();
  private readonly page = createRef<PageLock>();
  /** An empty form deletes the note only after the customer has pressed the button that clears the form. */
  private isCleared = false;

  private readonly clear = (): void => {
    this.isCleared = true;
    this.amount.current?.setValue('');
    this.date.current?.clear();
    this.setState({ description: '' });
  };

  private readonly confirm = (): void => {
    const { depositNumber, serialNumber: sheetSerialNumber } = this.props;
    const { description } = this.state;
    const amount = String(this.amount.current?.getValue() ?? '');
    const issueDate = this.date.current?.getValue().value ?? '';
    const { registerNewChequeBook, registerChequeSuccess, removeChequeSuccess } = i18n.cheque;
    const sheet = { depositNumber, sheetSerialNumber, owner: '' };
    if (amount && issueDate && description) {
      const note = { ...sheet, amount, issueDate, description };
      this.carryOut(() => Apis.cheque.registerChequeAmount(note), registerChequeSuccess, note);
    } else if (this.isCleared && !amount && !issueDate && !description) {
      this.carryOut(() => Apis.cheque.removeCheque(sheet), removeChequeSuccess);
    } else {
      this.showMistake(registerNewChequeBook);
    }
  };

  private carryOut(command: () => Order['command'], success: string, note?: SheetNote): void {
    const write = () =>
      new Order(command(), {
        refusals: 'exceptions.login',
        trace: { find: () => findNote(this.props, note), place: booksOf(this.props) },
        onDone: () => {
          this.navigationPop();
          this.showSuccess(i18n.general.confirm, success);
        },
      });
    void this.page.current?.carryOut(() => writeUnlessMistakable(this.props, write));
  }

  override render(): ReactNode {
    const { amount, date, description } = this.props;
    const texts = i18n.cheque;
    return (
      <ScreenView
        paddingHorizontal={0}
        subTitle={texts.registerNewChequeBook}
        subTitleIcon={Icons.cheque.chequeNew}
        footerButtons={[
          { text: i18n.general.confirm, onPress: this.confirm },
          {
            text: i18n.accountInfoScreen.filterModalResetForm,
            icon: Icons.cleaner,
            style: 'secondary',
            onPress: this.clear,
          },
        ]}
      >
        <FormScroll contentContainerStyle={styles.content}>
          {amount || description ? <InfoPanel hasMargin={false} text={texts.registerChequeInfo} /> : null}
          <AmountInput ref={this.amount} placeholder={texts.amount} defaultValue={amount || ''} />
          <CustomDatePicker
            ref={this.date}
            required
            value={date}
            {...System.getInstance().mivoServerConfigs.datePicker}
          />
          <CustomTextInput
            placeholder={i18n.general.note}
            required
            multiline
            maxLength={LONGEST_NOTE}
            value={this.state.description}
            onChangeText={(text) => this.setState({ description: text })}
          />
        </FormScroll>
        <PageLock ref={this.page} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { gap: 15, padding: Constants.viewPadding },
});
