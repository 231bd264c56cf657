import { Component, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { Icon, Touchable } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerImages } from '#/theme/CustomerImages';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

interface HeaderProps {
  readonly onNotificationButtonPress: () => void;
}

/** The bank's logo and the bell, which has a dot if there is something new for the customer. */
export class Header extends Component<HeaderProps, { readonly hasBadge: boolean }> {
  override state = { hasBadge: false };

  showBadge = (hasBadge: boolean): void => {
    if (hasBadge !== this.state.hasBadge) this.setState({ hasBadge });
  };

  override render(): ReactNode {
    return (
      <View style={styles.bar}>
        <Image source={CustomerImages.logoLarge} resizeMode="contain" aria-hidden style={styles.logo} />
        <Touchable
          accessibilityLabel={i18n.notificationCenter.transactionTab}
          onPress={this.props.onNotificationButtonPress}
          style={styles.bell}
        >
          <Icon
            icon={Icons.generalMediumV3.notification}
            size={30}
            color={Colors.textDark}
            resizable={false}
          />
          {this.state.hasBadge && <View style={styles.dot} />}
        </Touchable>
      </View>
    );
  }
}

const HEIGHT = 60;

const styles = themedStyles(() => ({
  bar: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Constants.viewPadding,
    backgroundColor: Colors.panelBackgroundColor,
  },
  logo: { width: 120, height: 40 },
  bell: { width: 50, height: HEIGHT, alignItems: 'flex-end', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 14,
    start: 19,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: Colors.panelBackgroundColor,
    backgroundColor: Colors.failedTextColor,
  },
}));
