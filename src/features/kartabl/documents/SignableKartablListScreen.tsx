import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n, textOf } from '#/i18n';
import { BaseScreen, ListFilter, type Page, PagedList, type PageRequest, ScreenView } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { SignableDocument } from '#/network/apis/KartablApi';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { endOfDay, startOfDay } from '#/ui/filters/checks';
import { readRecord } from '#/ui/filters/filterFields';
import { KartablStatus } from '#/ui/messages/KartablStatus';
import { MessageRow, MessageText } from '#/ui/messages/MessageRow';
import { cleanName } from '#/utils/text/cleanup';
import { nameDay } from '#/utils/dates/nameDay';
import { StatusTags } from '../StatusTags';
import { isTagged, isWaitingForOwnSignature, shownStatusOf, TAGS } from './documentRecord';
import type { DocumentFilter } from './SignableKartablListFilterScreen';

const ALL = 'ALL';
const { detail: DETAIL, filter: FILTER } = ScreensName.signableKartabl;

/**
 * Documents to be signed or already signed: those of the last thirty days, unless the customer filters by other dates.
 */
export class SignableKartablListScreen extends BaseScreen<object, { readonly tag: string }> {
  override state = { tag: ALL };

  private readonly list = createRef<PagedList<SignableDocument>>();
  private readonly filter = new ListFilter<DocumentFilter>(this, FILTER, {});

  override onShow(): void {
    this.list.current?.onShow();
  }

  private readonly load = async (page: PageRequest): Promise<Page<SignableDocument>> => {
    const { from, to, group } = this.filter.value;
    const { data } = await Apis.kartabl.getSignableKartablList({
      ...page,
      fromDate: from && startOfDay(from),
      toDate: to && endOfDay(to),
      groupName: readRecord(group)?.name,
    });
    return { items: data.kartablList, hasMore: data.hasMoreItem ?? false };
  };

  private get titles(): Readonly<Record<string, string>> {
    const { member } = i18n.kartabl.status;
    return { [ALL]: i18n.general.all, ...Object.fromEntries(TAGS.map((tag) => [tag, textOf(member, tag)])) };
  }

  private readonly open = (document: SignableDocument): void =>
    this.navigateTo({
      screenName: DETAIL,
      title: document.title || i18n.kartabl.signableDocuments,
      passProps: { document },
    });

  override render(): ReactNode {
    const { tag } = this.state;
    return (
      <ScreenView title={this.props.title} paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <StatusTags titles={this.titles} chosen={tag} onChoose={(chosen) => this.setState({ tag: chosen })} />
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.filter.value}
          showAll={this.filter.showAll}
          arrange={(documents) => documents.filter((document) => isTagged(document, tag))}
          keyOf={({ requestId, createdTime }) => `${requestId} ${createdTime}`}
          sectionOf={({ createdTime }) => nameDay(createdTime)}
          renderItem={(document, place) => (
            <MessageRow
              place={place}
              icon={Icons.menuIcons.digitalSignature.V3}
              title={cleanName(document.title) || document.requestId}
              time={document.createdTime}
              isNew={isWaitingForOwnSignature(document)}
              badge={<KartablStatus status={shownStatusOf(document)} />}
              onPress={() => this.open(document)}
            >
              <MessageText>{cleanName(document.groupName)}</MessageText>
            </MessageRow>
          )}
          emptyMessage={i18n.kartabl.emptyMessage}
          emptyImage={Images.emptyLists.kartableListEmpty}
          failureImage={Images.errorImages.errorKartable}
          canRefresh
        />
      </ScreenView>
    );
  }
}
