import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  LinkButton,
  ListFilter,
  type Page,
  PagedList,
  ScreenView,
  TagList,
} from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { DepositedChequeRecord } from '#/network/apis/ChequeApi';
import { Constants } from '#/theme/Constants';
import { Images } from '#/theme/Images';
import type { Tag } from '#/ui/inputs/TagList';
import { themedStyles } from '#/ui/styles/themedStyles';
import { DepositedChequeItem } from './DepositedChequeItem';
import { type DepositedFilter, toQuery } from './depositedFilter';

interface Props {
  readonly depositNumber: string;
}

interface State {
  /** Counts the bank's answers. After each new answer, the tag that shows all cheques is selected again. */
  readonly answers: number;
  readonly shownStatus: string;
}

/** How many cheques to ask for. The bank sends only the first page, so it must be long. */
const LENGTH = 100;
const ALL = 'ALL';

/** The cheques that the customer has handed in to the bank for collection into one of his deposits. */
export class TransferredSheetsToDeposit extends BaseScreen<Props, State> {
  override state: State = { answers: 0, shownStatus: ALL };

  private readonly filter = new ListFilter<DepositedFilter>(
    this,
    ScreensName.cheque.filterTransferredSheets,
    {},
    { title: () => i18n.cheque.sheetsFilter },
  );

  private readonly load = async (): Promise<Page<DepositedChequeRecord>> => {
    const { data } = await Apis.cheque.transferChequeList({
      depositNumber: this.props.depositNumber,
      length: LENGTH,
      ...toQuery(this.filter.value),
    });
    return { items: data.sheets };
  };

  private readonly beginWithAll = (): void =>
    this.setState(({ answers }) => ({ answers: answers + 1, shownStatus: ALL }));

  private readonly openDetail = (item: DepositedChequeRecord): void =>
    this.navigateTo({
      screenName: ScreensName.cheque.transferredChequeDetail,
      title: i18n.cheque.chequeDetail,
      passProps: { item },
    });

  private get tags(): readonly Tag[] {
    const wanted = this.filter.value.status;
    const statuses = Object.entries(i18n.cheque.transferredSheetStatus);
    const offered = wanted
      ? statuses.filter(([status]) => status === wanted)
      : [[ALL, i18n.general.all] as const, ...statuses];
    return offered.map(([name, title], index) => ({ name, title, active: index === 0 }));
  }

  private renderHeader(): ReactNode {
    const { depositNumber, changeDeposit } = i18n.cheque;
    return (
      <View style={styles.header}>
        <CustomText kind="note" quiet>{`${depositNumber}:`}</CustomText>
        <CustomText number fontWeight="bold">
          {`${Constants.LTR_CHAR}${this.props.depositNumber}`}
        </CustomText>
        <LinkButton leadsOn title={changeDeposit} style={styles.link} onPress={() => this.navigationPop()} />
      </View>
    );
  }

  override render(): ReactNode {
    const { answers, shownStatus } = this.state;
    const texts = i18n.cheque;
    return (
      <ScreenView paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <View style={styles.tags}>
          {answers > 0 && (
            <TagList
              key={answers}
              tagList={this.tags}
              onTagPress={(status) => this.setState({ shownStatus: status })}
            />
          )}
        </View>
        <PagedList
          load={this.load}
          query={this.filter.value}
          showAll={this.filter.showAll}
          onLoad={this.beginWithAll}
          arrange={(cheques) =>
            shownStatus === ALL ? cheques : cheques.filter(({ status }) => status === shownStatus)
          }
          // Old cheques have no Sayad ID. Their serial number is unique only within one bank.
          keyOf={({ sayadId, serialNumber, thirdPartyBank }) =>
            sayadId ?? `${serialNumber} ${thirdPartyBank}`
          }
          header={this.renderHeader()}
          renderItem={(cheque) => <DepositedChequeItem cheque={cheque} onPress={this.openDetail} />}
          emptyMessage={texts.noTransferredCheques}
          noHitsMessage={texts.emptyMessage}
          emptyImage={Images.emptyLists.transactionListEmpty}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  tags: { height: 45, justifyContent: 'center' },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 5,
    marginBottom: 5,
    marginHorizontal: Constants.viewPadding,
  },
  link: { marginStart: 'auto' },
}));
