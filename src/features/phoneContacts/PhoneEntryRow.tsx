import { memo, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { CustomText, Icon, Touchable } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import type { PhoneEntry } from './phoneBook';

interface Props {
  readonly entry: PhoneEntry;
  readonly operator?: string;
  readonly onPress: (entry: PhoneEntry) => void;
}

/** The list of contacts may have thousands of rows, so a row renders again only when its props change. */
export const PhoneEntryRow = memo(function PhoneEntryRow({
  entry,
  operator = '',
  onPress,
}: Props): ReactNode {
  const { name, number, photo } = entry;
  const logo = Images.thirdParty[operator];
  return (
    <Touchable onPress={() => onPress(entry)} style={styles.row}>
      {photo ? (
        <Image source={{ uri: photo }} style={styles.photo} />
      ) : (
        <View style={styles.photo}>
          <Icon icon={Icons.userCircle} size={40} color={Tones.quiet} />
        </View>
      )}
      <View style={styles.texts}>
        <CustomText fontWeight="bold">{name || number}</CustomText>
        <CustomText kind="note" quiet>
          {number}
        </CustomText>
      </View>
      {logo ? <Image source={logo} resizeMode="contain" style={styles.logo} /> : null}
    </Touchable>
  );
});

const styles = themedStyles(() => ({
  row: {
    minHeight: 66,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
  photo: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25 },
  texts: { flex: 1 },
  logo: { width: 30, height: 30 },
}));
