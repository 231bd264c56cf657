import { createRef, memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import type { UpdateInfo } from '#/app/System';
import { BaseScreen, Later, ScreenView, showUpdate } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { AccountView } from './account/AccountView';
import { AssistantButton } from './assistant/AssistantButton';
import { Header } from './Header';
import { HomeBase } from './HomeBase';
import { MajorMenus } from './MajorMenus';
import { SimpleMenus } from './SimpleMenus';

const MAJOR_ITEMS = 4;

interface BodyProps {
  readonly menuItems: readonly ServerMenuItem[];
  readonly onPressExternalWidget: (item: ServerMenuItem) => void;
}

/** Memoized, so that news in the header doesn't render it again. */
const Body = memo(function Body({ menuItems, onPressExternalWidget }: BodyProps): ReactNode {
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {/* Rendered with low priority, while the home screen fades in. */}
      <Later>
        <AccountView />
        <MajorMenus items={menuItems.slice(0, MAJOR_ITEMS)} />
        <SimpleMenus items={menuItems.slice(MAJOR_ITEMS)} onPressExternalWidget={onPressExternalWidget} />
      </Later>
    </ScrollView>
  );
});

/** The home of template V3: the chosen account, the four main services and the others. */
export class HomeScreenNew extends HomeBase {
  private readonly header = createRef<Header>();

  override componentDidUpdate(): void {
    const { bankNoteStatus, cardsExpireDateInfo } = this.state;
    this.header.current?.showBadge(bankNoteStatus === 'unread' || cardsExpireDateInfo.length > 0);
  }

  protected override showUpdate(update: UpdateInfo): void {
    showUpdate(update);
  }

  override render(): ReactNode {
    return (
      <ScreenView topBarVisible={false} paddingHorizontal={0} safeAreaTopColor={Colors.panelBackgroundColor}>
        <Header ref={this.header} onNotificationButtonPress={this.onInboxButtonClick} />
        <Body menuItems={this.state.menuItems} onPressExternalWidget={this.onPressExternalWidget} />
        <AssistantButton />
        {BaseScreen.renderBottomTabElevation()}
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: { padding: Constants.viewPadding } });
