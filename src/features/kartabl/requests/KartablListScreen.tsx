import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, type Page, PagedList, type PageRequest, ScreenView } from '#/kit/ui';
import { Services, StringUtils } from '#/kit/utils';
import type { KartablItem } from '#/models/KartablItem';
import { Images } from '#/theme/Images';
import { KartablRow } from '#/ui/messages/KartablRow';
import { nameDay } from '#/utils/dates/nameDay';
import { nameKartablStatus } from '#/utils/kartabl/kartablNames';
import { StatusTags } from '../StatusTags';
import { ACTIONABLES, ALL, type KartablFilter, TAGGED, toRequest } from './kartablFilter';

interface State {
  readonly tag: string;
  /** How many requests wait for this customer's decision. */
  readonly actionables: number;
}

const { detail: DETAIL, filter: FILTER } = ScreensName.kartabl;

/** Requests on which several people decide. */
export class KartablListScreen extends BaseScreen<object, State> {
  override state: State = { tag: ACTIONABLES, actionables: 0 };

  private readonly list = createRef<PagedList<KartablItem>>();
  private readonly filter = new ListFilter<KartablFilter>(
    this,
    FILTER,
    {},
    {
      title: () => i18n.kartabl.kartablListFilterScreen,
    },
  );

  override componentDidMount(): void {
    System.getInstance().shouldRefreshKartablList = false;
  }

  override onShow(): void {
    const system = System.getInstance();
    if (!system.shouldRefreshKartablList) return;
    system.shouldRefreshKartablList = false;
    void this.list.current?.refresh();
    if (!this.showsActionables) void this.countActionables();
  }

  private get showsActionables(): boolean {
    return this.state.tag === ACTIONABLES && !this.filter.isUsed;
  }

  /** Counts the requests that wait for the customer. The first tag shows this number, whichever requests are listed. */
  private async countActionables(): Promise<void> {
    const actionables = await Services.getActionableKartabl({}).then(
      ({ data }) => data.totalRecords ?? 0,
      () => 0,
    );
    this.setState({ actionables });
  }

  private readonly load = async ({ offset, length }: PageRequest): Promise<Page<KartablItem>> => {
    const { showsActionables } = this;
    const { data } = await Services.getKartabls({
      ...toRequest(this.state.tag, this.filter.value),
      offset,
      length,
    });
    if (showsActionables) this.setState({ actionables: data.totalRecords ?? 0 });
    return { items: data.kartablList, total: data.totalRecords };
  };

  private get titles(): Readonly<Record<string, string>> {
    const { actionables: title, all } = i18n.kartabl;
    const { actionables } = this.state;
    return {
      [ACTIONABLES]: actionables > 0 ? `${title} (${StringUtils.localizeNumbers(actionables)})` : title,
      [ALL]: all,
      ...Object.fromEntries(TAGGED.map((name) => [name, nameKartablStatus(name)])),
    };
  }

  override render(): ReactNode {
    const { tag } = this.state;
    return (
      <ScreenView title={this.props.title} paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <StatusTags titles={this.titles} chosen={tag} onChoose={(chosen) => this.setState({ tag: chosen })} />
        <PagedList
          ref={this.list}
          load={this.load}
          query={{ ...this.filter.value, tag }}
          showAll={this.filter.showAll}
          keyOf={({ kartablId }) => kartablId}
          sectionOf={({ creationDate = 0 }) => nameDay(creationDate)}
          renderItem={(item, place) => (
            <KartablRow
              item={item}
              place={place}
              onPress={() =>
                this.navigateTo({
                  screenName: DETAIL,
                  title: i18n.kartabl.kartablDetail,
                  passProps: { kartablId: item.kartablId },
                })
              }
            >
              {item.sourceDepositNumber}
            </KartablRow>
          )}
          emptyMessage={i18n.kartabl.emptyMessage}
          emptyImage={Images.emptyLists.kartableListEmpty}
          emptyButton={tag === ALL ? undefined : null}
          failureImage={Images.errorImages.errorKartable}
          canRefresh
        />
      </ScreenView>
    );
  }
}
