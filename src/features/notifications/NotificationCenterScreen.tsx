import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomTab, ListFilter, ScreenView } from '#/kit/ui';
import { PermissionUtils, Permissions } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { User } from '#/models/User';
import { Icons } from '#/theme/Icons';
import type { TopBarActionButton } from '#/ui/screen/ScreenView';
import { knownNote } from '#/utils/customer/knownNote';
import type { NoteHandover } from './bankMessages';
import { MessageList } from './MessageList';
import { type PushFilter, PushNotificationReportList } from './PushNotificationReportList';

interface Props {
  readonly notifications: {
    readonly cardsExpireDateInfo: readonly CardRecord[];
    readonly bankNote: readonly NoteHandover[];
  };
}

const { filterPushTransactions, pushMediasSetting } = ScreensName.pushNotificationReport;
const { PUSH_NOTIFICATION_REPORT, MEDIA_GROUP_INFORMATION, REGISTER_TO_MEDIA_GROUP } = Permissions;
const holds = PermissionUtils.userHasPermissions;

const Page = ({ children }: { readonly title: string; readonly children: ReactNode }): ReactNode => children;

interface State {
  /**
   * Whether the customer hasn't read the bank's note to all customers yet; `undefined` until this has been read from
   * the storage.
   */
  readonly isNoteNew?: boolean;
  readonly tab: number;
}

const [PUSHES, MESSAGES] = [0, 1];

/** The screen that the bell opens: the bank's push messages, and what needs the customer's attention. */
export class NotificationCenterScreen extends BaseScreen<Props, State> {
  private readonly hasPushes = holds(PUSH_NOTIFICATION_REPORT);
  override state: State = { tab: this.hasPushes ? PUSHES : MESSAGES };
  private readonly messages = createRef<MessageList>();
  private hasBeenShown = false;
  private readonly filter = new ListFilter<PushFilter>(this, filterPushTransactions, {});

  override componentDidMount(): void {
    void this.readStatus().then((isNoteNew) => {
      // A new note from the bank or an expiring card lights the bell, so open the tab that shows them.
      const isCalled = isNoteNew || this.props.notifications.cardsExpireDateInfo.length > 0;
      this.setState(({ tab }) => ({ isNoteNew, tab: isCalled ? MESSAGES : tab }));
    });
  }

  private readonly readStatus = (): Promise<boolean> =>
    knownNote.readStatus().then(
      (status) => status === 'unread',
      () => false,
    );

  override onShow(): void {
    const isBack = this.hasBeenShown;
    this.hasBeenShown = true;
    if (!isBack) return;
    if (this.state.isNoteNew) void this.readStatus().then((isNoteNew) => this.setState({ isNoteNew }));
    this.messages.current?.refresh();
  }

  private getButtons(): TopBarActionButton[] {
    const title = i18n.notificationCenter.mediaSelectionSetting;
    const hasMedias = holds([MEDIA_GROUP_INFORMATION, REGISTER_TO_MEDIA_GROUP]);
    const openMedias = () => this.navigateTo({ screenName: pushMediasSetting, title });
    return [
      ...(this.state.tab === PUSHES ? [this.filter.button] : []),
      ...(hasMedias ? [{ icon: Icons.setting, tooltip: title, onPress: openMedias }] : []),
    ];
  }

  private renderTabs(isNoteNew: boolean): ReactNode {
    const { transactionTab, messageTab } = i18n.notificationCenter;
    const { cardsExpireDateInfo: cards, bankNote: notes } = this.props.notifications;
    const messages = <MessageList ref={this.messages} {...{ notes, cards, isNoteNew }} />;
    if (!this.hasPushes) return messages;
    return (
      <CustomTab activeTab={this.state.tab} onTabPress={(tab) => this.setState({ tab })}>
        <Page title={transactionTab}>
          <PushNotificationReportList
            cif={User.getInstance().cif}
            filter={this.filter.value}
            showAll={this.filter.showAll}
          />
        </Page>
        <Page title={messageTab}>{messages}</Page>
      </CustomTab>
    );
  }

  override render(): ReactNode {
    const { isNoteNew } = this.state;
    return (
      <ScreenView
        title={i18n.notificationCenter.screenTitle}
        paddingHorizontal={0}
        topBarActionButtons={this.getButtons()}
      >
        {isNoteNew !== undefined && this.renderTabs(isNoteNew)}
      </ScreenView>
    );
  }
}
