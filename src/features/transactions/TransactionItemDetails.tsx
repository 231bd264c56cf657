import { createRef, type ReactNode } from 'react';
import { Keyboard, View, type EventSubscription } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, FormScroll, PanelContainer, ScreenView } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { StatementRow } from '#/network/services/depositServices';
import { Icons } from '#/theme/Icons';
import type { FooterButton } from '#/ui/screen/ScreenView';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName } from '#/utils/text/cleanup';
import { AmountBadge } from './AmountBadge';
import { currencyName } from './currencyName';
import { kindOf } from './StatementRow';
import { TransactionNote } from './TransactionNote';
import { TransactionShare } from './TransactionShare';

interface TransactionItemDetailsProps {
  readonly item: StatementRow;
  readonly currency?: string;
  readonly depositNumber?: string;
  /** The card whose statement is shown. */
  readonly pan?: string;
  readonly updateNote?: (note: string) => void;
}

/** All details of one transaction, with the customer's note. */
export class TransactionItemDetails extends BaseScreen<TransactionItemDetailsProps> {
  private readonly share = createRef<TransactionShare>();
  private readonly screenView = createRef<ScreenView>();
  private keyboardEvents: EventSubscription[] = [];

  private readonly footerButtons: readonly FooterButton[] = [
    {
      text: i18n.share.share,
      icon: Icons.generalMedium.share,
      onPress: () => this.share.current?.onShareButtonClick(),
    },
  ];

  override componentDidMount(): void {
    const setButtons = (buttons: readonly FooterButton[]) => () =>
      this.screenView.current?.setFooterButtons(buttons);
    this.keyboardEvents = [
      Keyboard.addListener('keyboardDidShow', setButtons([])),
      Keyboard.addListener('keyboardDidHide', setButtons(this.footerButtons)),
    ];
  }

  override componentWillUnmount(): void {
    for (const event of this.keyboardEvents) event.remove();
  }

  private renderBalance(): ReactNode {
    const { item, currency } = this.props;
    if (!item.balance) return null;
    return (
      <PanelContainer hasMargin={false} style={styles.balance}>
        <CustomText kind="note" quiet>
          {i18n.transfer.balanceAfterTransfer}
        </CustomText>
        <View style={styles.money}>
          <CustomText number fontWeight="bold">
            {StringUtils.shownAmount(item.balance)}
          </CustomText>
          <CustomText kind="caption">{currencyName(currency)}</CustomText>
        </View>
      </PanelContainer>
    );
  }

  override render(): ReactNode {
    const { item, currency, depositNumber, pan, updateNote } = this.props;
    return (
      <ScreenView ref={this.screenView} footerButtons={this.footerButtons} footerButtonsStyle="link">
        <FormScroll contentContainerStyle={styles.content}>
          <PanelContainer hasMargin={false} style={styles.main}>
            <CustomText kind="note" quiet style={styles.centred}>
              {DateUtils.toLocaleDate(item.date, DateUtils.Formats.fullDate4)}
            </CustomText>
            <AmountBadge amount={item.amount} currency={currency} isLarge />
            <CustomText kind="heading" fontWeight="bold">
              {kindOf(item)}
            </CustomText>
            <CustomText style={styles.centred}>
              {cleanName([item.transactionDescription, item.description].filter(Boolean).join(' - '))}
            </CustomText>
          </PanelContainer>
          {this.renderBalance()}
          <PanelContainer hasMargin={false}>
            <TransactionNote
              id={item.id}
              note={item.note}
              depositNumber={depositNumber}
              updateNote={updateNote}
            />
          </PanelContainer>
        </FormScroll>
        <TransactionShare
          ref={this.share}
          item={item}
          currency={currency}
          pan={pan}
          depositNumber={depositNumber}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { paddingVertical: 5, gap: 15 },
  main: { alignItems: 'center', gap: 10, paddingVertical: 20 },
  centred: { textAlign: 'center' },
  balance: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  money: { flexDirection: 'row', alignItems: 'center', gap: 5 },
}));
