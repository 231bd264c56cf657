import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, CustomButton, CustomButtonStyles, CustomText, Icon, ScreenView } from '#/kit/ui';
import { AppConstants, MenuUtils } from '#/kit/utils';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { resolveMenuTitle } from '#/ui/menus/MenuUtils';
import { fittingSize } from '#/ui/styles/fittingSize';
import { TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { describeCustomer } from './describeCustomer';
import { hasWidgetStore } from './hasWidgetStore';
import { useBadgeCount } from './Menu';
import { MenuBadge } from './MenuBadge';
import { MenuIcon } from '#/ui/menus/MenuIcon';

/** The menu takes four fifths of the screen. This is its width without the paddings. */
const ROOM = Constants.screenWidth * 0.8 - 2 * Constants.viewPadding;

/** The side menu of template V1's home. */
export class DrawerScreen extends BaseScreen {
  private readonly menus = MenuUtils.resolvePermittedMenuList(
    System.getInstance().mivoServerConfigs.drawerMenus ?? [],
  );

  constructor(props: object) {
    super(props);
    this.subscribe([AppConstants.OBSERVER_TOPICS.INITIAL_DRAWER], () => this.forceUpdate());
  }

  private readonly openWidgetStore = (): void =>
    this.navigateTo({ screenName: ScreensName.widgetPage.store });

  private readonly openSettings = (): void =>
    this.navigateTo({ screenName: ScreensName.settings.main, title: i18n.drawer.setting });

  /** The side menu always exists beside the home screen, so the home screen handles the back button. */
  override onAndroidBackButtonPress(): boolean {
    return false;
  }

  private renderHeader(): ReactNode {
    const { number, lastLogin } = describeCustomer(' : ');
    return (
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          onPress={() => this.confirmLogout()}
          style={({ pressed }) => [styles.logout, pressed && styles.pressed]}
        >
          <Icon icon={Icons.logout} size={20} color={Tones.wrongText} />
          <CustomText fontWeight="bold" maxFontSizeMultiplier={TIGHT_TEXT} style={styles.logoutText}>
            {i18n.drawer.logout}
          </CustomText>
        </Pressable>
        <Icon icon={Icons.userCircle} size={50} color={CustomerColors.primaryShade} resizable={false} />
        <CustomText kind="note" fontWeight="bold" maxFontSizeMultiplier={TIGHT_TEXT} style={styles.customer}>
          {number}
        </CustomText>
        <CustomText
          kind="note"
          fontWeight="bold"
          maxFontSizeMultiplier={TIGHT_TEXT}
          style={[styles.customer, { fontSize: Math.max(11, fittingSize(lastLogin, ROOM, 13)) }]}
        >
          {lastLogin}
        </CustomText>
      </View>
    );
  }

  override render(): ReactNode {
    return (
      <ScreenView
        screenType="Panel"
        topBarVisible={false}
        paddingHorizontal={0}
        safeAreaTopColor={Colors.transparent}
        safeAreaBottomColor={Colors.transparent}
        backgroundImage={Images.background.drawer}
        backgroundImageOpacity={0.8}
        backgroundImageStyles={styles.wall}
      >
        {this.renderHeader()}
        <ScrollView bounces={false} style={styles.menus}>
          {this.menus.map((item, place) => (
            <DrawerRow
              key={`${item.name} ${place}`}
              item={item}
              onPress={() => MenuUtils.onMenuItemPress(this, item)}
            />
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          {hasWidgetStore() && (
            <CustomButton
              title={i18n.drawer.widgetStore}
              iconSource={Icons.pandrel.logo}
              iconSize={30}
              backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
              textStyles={CustomButtonStyles.textSecondary}
              onPress={this.openWidgetStore}
            />
          )}
          <CustomButton
            title={i18n.drawer.setting}
            iconSource={Icons.setting}
            iconSize={25}
            iconColor={Colors.white}
            backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
            onPress={this.openSettings}
          />
        </View>
      </ScreenView>
    );
  }
}

interface DrawerRowProps {
  readonly item: ServerMenuItem;
  readonly onPress: () => void;
}

function DrawerRow({ item, onPress }: DrawerRowProps): ReactNode {
  const badgeCount = useBadgeCount(item.name);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <MenuIcon item={item} size={25} color={CustomerColors.menuIconColor} />
        <MenuBadge badgeCount={badgeCount} />
      </View>
      <CustomText style={styles.title}>{resolveMenuTitle(item.title)}</CustomText>
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  // The background picture is moved up, so that its amber star isn't behind the customer's data.
  wall: { top: -45, width: Constants.screenWidth, height: 200 + Constants.topBarHeight },
  header: {
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 5,
    padding: Constants.viewPadding,
    // Leaves room for the logout button and the amber star of the background picture, also with large letters.
    paddingTop: 55,
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
  logout: {
    position: 'absolute',
    top: 5,
    start: Constants.viewPadding,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
  },
  logoutText: { color: Tones.wrongText },
  pressed: { opacity: 0.5 },
  customer: { textAlign: 'center' },
  menus: { flex: 1, backgroundColor: Colors.panelBackgroundColor },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: Constants.viewPadding,
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
  title: { flex: 1 },
  buttons: { gap: 10, padding: Constants.viewPadding },
}));
