import { createRef, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import type { PaymentInfo } from '#/models/PaymentInfo';
import type { TransferReason } from '#/models/Transfer';
import { SessionManager } from '#/network/SessionManager';
import { Icons } from '#/theme/Icons';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { forgetMistake, hideNotice } from '#/ui/overlays/notices';
import { CustomTab } from '#/ui/basics/CustomTab';
import { FlagSecureModule } from '#/ui/base/windowGuards';
import { PaymentModalHeader } from '#/ui/overlays/PaymentModalHeader';
import type { TopBarActionButton } from '#/ui/screen/TopBarButton';
import { openSheet } from '#/ui/sheets/openSheet';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { currencyCodeOf } from '#/utils/text/amounts';
import { CardPayment } from './CardPayment';
import { rememberExpiry } from './cardProof';
import { carryOut, isWaitingForBank } from './carryOut';
import { demandedProofs } from './demandedProofs';
import { DepositPayment } from './DepositPayment';
import { PaymentMainButton } from './PaymentMainButton';
import type { CommentInfo, PaymentModalProps, SourceType } from './PaymentModalProps';
import { PaymentSheet, type PaymentSheetParts } from './PaymentSheet';
import { PaymentTabStyles } from './PaymentTabStyles';
import type { SheetReport } from './SheetReport';

export type { PaymentModalProps };

/** One way of the sheet from opening to closing. The next one starts anew, even while this one still leaves. */
class Opening {
  readonly pager = createRef<CustomTab>();
  readonly cardTab = createRef<CardPayment>();
  readonly depositTab = createRef<DepositPayment>();
  sheet?: SheetHandle<void, PaymentSheetParts>;
  view: SheetReport = {};
  isShown = false;
  /** A veil lies over the sheet: the customer has to wait. */
  isBusy = false;
  /** Present while the bank is asked about what was chosen. */
  question?: Promise<unknown>;
  /** Present while a press of the main button is being dealt with. */
  lock?: object;

  constructor(public activeTab: SourceType) {}
}

/** The sheet in which the customer confirms a payment, and which then has it carried out. */
export class PaymentModal extends BaseComponent<PaymentModalProps> {
  private opening?: Opening;

  override componentDidUpdate(): void {
    this.updateModalInnerView();
  }

  override componentWillUnmount(): void {
    this.hide();
  }

  show = (): void => {
    // A double tap asks for one sheet.
    if ((this.opening && !this.opening.isShown) || isWaitingForBank()) return;
    const opening = new Opening(this.offeredTabs()[0]);
    this.opening = opening;
    opening.sheet = openSheet(PaymentSheet, {
      ...this.draw(opening),
      onShow: () => this.finishOpening(opening),
      onClose: () => {
        if (this.opening && this.opening !== opening) return;
        this.opening = undefined;
        FlagSecureModule.unSet();
      },
    });
  };

  hide = (): void => {
    const { opening } = this;
    if (!opening) return;
    this.opening = undefined;
    // Nothing more is paid on the way out.
    opening.lock = {};
    opening.sheet?.dismiss();
    // Why an earlier try was refused must not stand over the receipt.
    hideNotice();
  };

  /** For whoever has asked the bank about the payment: the customer may have closed the sheet meanwhile. */
  isOpen = (): boolean => this.opening !== undefined;

  showLoading = (): void => this.setBusy(true);

  hideLoading = (): void => this.setBusy(false);

  /** Draws the sheet with the properties that its owner gives now. */
  updateModalInnerView = (): void => {
    if (this.opening) this.redraw(this.opening);
  };

  /** The bank wants to know the reason of a transfer between deposits. */
  showReasonsView = (reasons: readonly TransferReason[], commentInfo?: CommentInfo): void =>
    this.opening?.depositTab.current?.showReasonsView(reasons, commentInfo);

  private offeredTabs(): readonly [SourceType, ...SourceType[]] {
    const { sourceType } = this.props;
    if (sourceType) return [sourceType];
    return SessionManager.isLogin() ? ['CARD', 'DEPOSIT'] : ['CARD'];
  }

  private finishOpening(opening: Opening): void {
    if (this.opening !== opening) return;
    opening.isShown = true;
    FlagSecureModule.set();
    this.redraw(opening);
  }

  private setBusy(isBusy: boolean): void {
    const { opening } = this;
    if (!opening) return;
    opening.lock = isBusy ? {} : undefined;
    opening.isBusy = isBusy;
    this.redraw(opening);
  }

  private draw(opening: Opening): PaymentSheetParts {
    const { view, isBusy } = opening;
    return {
      header: <PaymentModalHeader title={view.title} actions={view.actions} />,
      tabs: this.renderTabs(opening),
      mainButton: view.showMainButton && (
        <PaymentMainButton {...view} onMainButtonPress={() => void this.press(opening)} />
      ),
      isBusy,
    };
  }

  private readonly redraw = (opening: Opening): void => opening.sheet?.update(this.draw(opening));

  private readonly press = async (opening: Opening): Promise<void> => {
    if (opening.lock) return;
    const lock = {};
    opening.lock = lock;
    const tab = opening.activeTab === 'CARD' ? opening.cardTab : opening.depositTab;
    try {
      await tab.current?.onMainButtonPress();
    } finally {
      if (opening.lock === lock) opening.lock = undefined;
    }
  };

  private hold({ sheet }: Opening, isHeld: boolean): void {
    if (sheet) sheet.isHeld = isHeld;
    this.updateModalInnerView();
  }

  private pay(opening: Opening, paymentInfo: PaymentInfo, isTicketGenerated = false): Promise<void> {
    const whileOpen = (act: () => void) => () => {
      if (this.opening === opening) act();
    };
    return carryOut(() => this.props.onDoPayment(paymentInfo), {
      isOpen: () => this.opening === opening,
      lock: whileOpen(this.showLoading),
      hold: whileOpen(() => this.hold(opening, true)),
      unlock: whileOpen(() => {
        this.hold(opening, false);
        this.hideLoading();
      }),
      close: whileOpen(this.hide),
      payment: paymentInfo,
      onDone: () => {
        rememberExpiry(paymentInfo);
        if (isTicketGenerated) void OtpUtils.setOtpUsageTime();
      },
    });
  }

  private beforeContinue(
    opening: Opening,
  ): NonNullable<PaymentModalProps['beforeContinuePromiseCall']> | undefined {
    const { beforeContinuePromiseCall: ask } = this.props;
    return (
      ask &&
      ((...choice) => {
        // A sheet that was opened since waits for an answer of its own.
        const isOpen = () => this.opening === opening;
        if (isOpen()) this.showLoading();
        // The second tap on a card or deposit waits for the same answer: without it there would be no proofs to give.
        opening.question ??= ask(...choice).finally(() => {
          opening.question = undefined;
          if (isOpen()) this.hideLoading();
        });
        return opening.question;
      })
    );
  }

  private sliderActions(opening: Opening): TopBarActionButton[] {
    if (opening.activeTab !== 'CARD') return [];
    const { plus } = Icons.generalMedium;
    const { addCard } = i18n.accountInfoScreen;
    return [{ icon: plus, tooltip: addCard, onPress: () => opening.cardTab.current?.showAddCardView() }];
  }

  private update(opening: Opening, tab: SourceType, report: SheetReport): void {
    if (tab !== opening.activeTab) return;
    // With another view the customer has put right what was missing, or turned away from it.
    if (report.title) forgetMistake();
    const actions = report.state ? this.sliderActions(opening) : report.actions;
    opening.view = { ...opening.view, ...report, ...(actions && { actions }) };
    opening.pager.current?.setTabHeaderVisibility(opening.view.showTabHeaders === true);
    this.redraw(opening);
  }

  private changeTab(opening: Opening, activeTab: SourceType): void {
    opening.activeTab = activeTab;
    opening.view = { ...opening.view, actions: this.sliderActions(opening) };
    this.redraw(opening);
  }

  private renderTabs(opening: Opening): ReactNode {
    const tabs = this.offeredTabs();
    const pages = tabs.map((tab) => this.renderTab(opening, tab));
    if (pages.length === 1) return pages;
    return (
      <CustomTab
        ref={opening.pager}
        useScrollView
        style={PaymentTabStyles.pages}
        onTabPress={(index) => this.changeTab(opening, tabs[index] ?? 'CARD')}
      >
        {pages}
      </CustomTab>
    );
  }

  private renderTab(opening: Opening, tab: SourceType): ReactElement {
    const { source, constraints = [], toOwnTransfer, ...details } = this.props;
    const common = {
      ...details,
      currency: currencyCodeOf(details.currency),
      beforeContinuePromiseCall: this.beforeContinue(opening),
      onDoPayment: (paymentInfo: PaymentInfo, isTicketGenerated?: boolean) =>
        this.pay(opening, paymentInfo, isTicketGenerated),
      isReady: opening.isShown || details.isTransfer === true,
      updateModalStateCallback: (report: SheetReport) => this.update(opening, tab, report),
    };
    return tab === 'CARD' ? (
      <Page key={tab} title={i18n.accountInfoScreen.cards}>
        <CardPayment
          ref={opening.cardTab}
          {...common}
          cardItem={source as CardRecord | undefined}
          showTicket={details.isTransfer && constraints.includes(AppConstants.TRANSFER.CONSTRAINTS.TICKET)}
        />
      </Page>
    ) : (
      <Page key={tab} title={i18n.accountInfoScreen.deposits}>
        <DepositPayment
          ref={opening.depositTab}
          {...common}
          {...demandedProofs(constraints, toOwnTransfer)}
          depositItem={source as DepositRecord | undefined}
        />
      </Page>
    );
  }

  override render(): ReactNode {
    return null;
  }
}

/** The tabs take their names from the pages. */
const Page = ({ children }: { readonly title: string; readonly children: ReactNode }): ReactNode => (
  <View>{children}</View>
);
