import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, type Page, PagedList, type PageRequest, ScreenView, searchButton } from '#/kit/ui';
import { Services } from '#/kit/utils';
import type { ListedBranch } from '#/network/services/everydayServices';
import { BranchRow } from './BranchRow';

interface State {
  readonly searchValue: string;
}

const PAGE = 1000;
/**
 * How long to wait after the last typed letter before searching, in milliseconds. Each search is a request to the bank.
 */
const SEARCH_PAUSE = 1000;

/** A list of all the bank's branches, also for people who aren't customers yet. */
export class BranchListScreen extends BaseScreen<object, State> {
  override state: State = { searchValue: '' };

  private readonly frame = createRef<ScreenView>();

  override componentDidMount(): void {
    this._screenView = this.frame.current;
  }

  getBranchList = async ({ offset, length }: PageRequest): Promise<Page<ListedBranch>> => {
    const { data } = await Services.branchList({
      offset,
      length,
      searchText: this.state.searchValue || undefined,
    });
    return { items: data.branches, total: data.totalRecordCount };
  };

  private readonly open = (branchItem: ListedBranch): void =>
    this.navigateTo({
      screenName: ScreensName.branchList.details,
      title: branchItem.name || i18n.branch.branches,
      isModal: true,
      passProps: { branchItem },
    });

  override render(): ReactNode {
    return (
      <ScreenView
        ref={this.frame}
        hasSearchView
        onSearch={(searchValue) => this.setState({ searchValue })}
        topBarActionButtons={[searchButton(this.frame)]}
      >
        <PagedList
          load={this.getBranchList}
          pageLength={PAGE}
          query={this.state.searchValue}
          queryPause={SEARCH_PAUSE}
          keyOf={({ code = '', name = '' }) => `${code} ${name}`}
          renderItem={(branch) => (
            <BranchRow branch={branch} name={branch.name} code={branch.code} onPress={this.open} />
          )}
          emptyMessage={i18n.branch.emptyBranchList}
          emptyButton={this.state.searchValue ? null : undefined}
        />
      </ScreenView>
    );
  }
}
