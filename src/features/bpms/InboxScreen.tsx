import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, type Page, PagedList, ScreenView, searchButton } from '#/kit/ui';
import { Services, StringUtils } from '#/kit/utils';
import type { UserTask } from '#/network/services/processServices';
import { Images } from '#/theme/Images';
import { openUserTask } from '#/ui/menus/openUserTask';
import { InboxRow } from './InboxRow';
import { ALL_TASKS } from './processOperations';

interface State {
  readonly searchValue: string;
}

const holds = ({ title, processDefinition }: UserTask, wanted: string): boolean =>
  StringUtils.cleanupSearchText(`${title ?? ''}\n${processDefinition?.title ?? ''}`).includes(wanted);

/** The inbox: all steps of the bank's processes that wait for the customer, the newest first. */
export class InboxScreen extends BaseScreen<object, State> {
  override state: State = { searchValue: '' };

  private readonly frame = createRef<ScreenView>();
  private readonly list = createRef<PagedList<UserTask>>();

  override componentDidMount(): void {
    // Lets the back button close an open search before it leaves the screen.
    this._screenView = this.frame.current;
  }

  override onShow(): void {
    this.list.current?.onShow();
  }

  private readonly load = async (): Promise<Page<UserTask>> => {
    const { data } = await Services.userTasksAfterLogin(ALL_TASKS, 0);
    return { items: [...(data.userTasks ?? [])].reverse() };
  };

  processTaskParameters = async (task: UserTask): Promise<void> => {
    const isOpen = await this.veil(() => openUserTask(task));
    if (isOpen === false) void this.list.current?.refresh();
  };

  private readonly search = (text: string): void =>
    this.setState({ searchValue: StringUtils.cleanupSearchText(text) });

  override render(): ReactNode {
    const { searchValue } = this.state;
    return (
      <ScreenView
        ref={this.frame}
        title={i18n.bpms.inboxScreenTitle}
        paddingHorizontal={0}
        hasSearchView
        onSearch={this.search}
        topBarActionButtons={[searchButton(this.frame)]}
      >
        <PagedList
          ref={this.list}
          load={this.load}
          arrange={(tasks) => tasks.filter((task) => holds(task, searchValue))}
          keyOf={({ id }) => String(id)}
          renderItem={(item) => (
            <InboxRow task={item} onPress={(task) => void this.processTaskParameters(task)} />
          )}
          emptyMessage={i18n.bpms.emptyUserTaskList}
          emptyImage={Images.emptyLists.kartableListEmpty}
          failureImage={Images.errorImages.errorKartable}
        />
      </ScreenView>
    );
  }
}
