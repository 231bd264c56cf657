import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, type Page, PagedList, ScreenView } from '#/kit/ui';
import { AppConstants, DigitalSigningUtils } from '#/kit/utils';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { Apis } from '#/network/Apis';
import { SignServiceNames } from '#/security/SignServiceNames';
import { Images } from '#/theme/Images';
import type { ChequeBookRecord } from '../chequeBook';
import { BookSheetItem } from './BookSheetItem';
import type { SheetFilter } from './FilterChequeSheets';
import { SheetCounters } from './SheetCounters';

interface Props {
  readonly item: ChequeBookRecord;
  readonly depositNumber: string;
}

const { DIGITAL_SIGNING_ENROLLMENT_FINISHED } = AppConstants.OBSERVER_TOPICS;

const keyOf = ({ sayadId, serialNumber = '' }: ChequeSheetRecord): string => sayadId ?? serialNumber;

/** The sheets of one book, with what its owner has written down about them. */
export class BookSheets extends BaseScreen<Props, { readonly openKey?: string }> {
  override state: { readonly openKey?: string } = {};

  private readonly filter = new ListFilter<SheetFilter>(
    this,
    ScreensName.cheque.filterChequeSheets,
    {},
    { title: () => i18n.cheque.sheetsFilter },
  );
  private readonly list = createRef<PagedList<ChequeSheetRecord>>();
  /** Is registered as soon as the customer can sign. */
  private chosen?: ChequeSheetRecord;

  override componentDidMount(): void {
    this.subscribe<{ readonly isEnrolled?: boolean }>([DIGITAL_SIGNING_ENROLLMENT_FINISHED], ({ data }) => {
      if (data?.isEnrolled) this.openRegistration();
    });
  }

  override onShow(): void {
    this.list.current?.onShow();
  }

  private readonly load = async (): Promise<Page<ChequeSheetRecord>> => {
    const { depositNumber, item } = this.props;
    const { status, ...filter } = this.filter.value;
    const { data } = await Apis.cheque.sheetsList<{ readonly sheetDetails?: readonly ChequeSheetRecord[] }>({
      depositNumber,
      serialNumber: item.serialNumber,
      length: item.sheetsCount,
      statuses: status,
      ...filter,
    });
    return { items: data.sheetDetails };
  };

  private readonly toggle = (sheet: ChequeSheetRecord): void =>
    this.setState(({ openKey }) => ({ openKey: openKey === keyOf(sheet) ? undefined : keyOf(sheet) }));

  private readonly edit = (sheet: ChequeSheetRecord): void => {
    const { serialNumber, description, amount, registeredCheckDate: date } = sheet;
    this.navigateTo({
      screenName: ScreensName.cheque.registerChequeSheetAmount,
      title: i18n.cheque.registerCheque,
      isModal: true,
      passProps: { depositNumber: this.props.depositNumber, serialNumber, description, amount, date },
    });
  };

  private readonly register = (sheet: ChequeSheetRecord): void => {
    this.chosen = sheet;
    if (this.props.item.chequeMedia !== 'DIGITAL') this.openRegistration();
    else {
      void DigitalSigningUtils.checkDigitalSigningCertificate({
        serviceName: SignServiceNames.drawCheque,
        onExist: this.openRegistration,
      });
    }
  };

  private readonly openRegistration = (): void => {
    if (!this.chosen) return;
    const { sayadId, seriesNumber, serialNumber } = this.chosen;
    this.chosen = undefined;
    this.navigateTo({
      screenName: ScreensName.payCheque.register,
      title: i18n.payCheque.screens.register.title,
      passProps: {
        inquiry: AppConstants.CHEQUE.INQUIRY.INQUIRY_TYPE_REGISTER,
        sayadId,
        chequeMedia: this.props.item.chequeMedia,
        showReasonAndDescription: true,
        seriesNumber,
        serialNumber,
      },
    });
  };

  override render(): ReactNode {
    const { openKey } = this.state;
    return (
      <ScreenView paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.filter.value}
          exceptions="exceptions.login"
          keyOf={keyOf}
          header={<SheetCounters book={this.props.item} />}
          renderItem={(sheet) => (
            <BookSheetItem
              sheet={sheet}
              isOpen={openKey === keyOf(sheet)}
              onPress={this.toggle}
              onEdit={this.edit}
              onRegister={this.register}
            />
          )}
          emptyMessage={i18n.cheque.noSheetResult}
          emptyImage={Images.emptyLists.transactionListEmpty}
        />
      </ScreenView>
    );
  }
}
