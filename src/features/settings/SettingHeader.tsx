import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { GeneralUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Images } from '#/theme/Images';
import { themedStyles } from '#/ui/styles/themedStyles';

const AVATAR = 100;
/** How far the customer's avatar extends below the header's picture. */
const OVERHANG = 17;
const HEIGHT = 130;

/** The picture of a tiled wall, which extends under the status bar, with the customer's avatar in front. */
export function SettingHeader(): ReactNode {
  const height = Math.max(HEIGHT, GeneralUtils.getSafeAreaHeight('top') + AVATAR - OVERHANG);
  return (
    <View aria-hidden style={[styles.header, { height }]}>
      <Image source={Images.tiling.profile} resizeMode="cover" style={styles.wall} />
      <View style={styles.avatar}>
        <Image source={Images.profile.user} tintColor={CustomerColors.profileAvatar} style={styles.picture} />
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  header: { marginBottom: 38, alignItems: 'center' },
  wall: { position: 'absolute', bottom: 0, width: '100%', height: '100%' },
  avatar: {
    position: 'absolute',
    bottom: -OVERHANG,
    width: AVATAR,
    height: AVATAR,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR / 2,
    borderWidth: 4,
    borderColor: Colors.panelBackgroundColor,
    backgroundColor: CustomerColors.primaryTint,
    overflow: 'hidden',
  },
  picture: { width: AVATAR, height: AVATAR },
}));
