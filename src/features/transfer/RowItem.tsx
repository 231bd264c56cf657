import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, Pressable, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { TEXT_END } from '#/ui/styles/textEnd';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName } from '#/utils/text/cleanup';

interface Props {
  readonly label: string;
  readonly value?: string;
  readonly imagePath?: ImageSourcePropType;
  /** Under the value. */
  readonly subTitle?: string;
  /** Offers an explanation of the value. */
  readonly infoIconOnPress?: () => void;
}

/** A label and its value, which wraps rather than being cut: it may be whom the money goes to. */
export const RowItem = ({ label, value, imagePath, subTitle, infoIconOnPress }: Props): ReactNode => (
  <View style={styles.row}>
    <CustomText quiet style={styles.label}>
      {label}
    </CustomText>
    <View style={styles.values}>
      <View style={styles.line}>
        <CustomText fontWeight="bold" style={styles.value}>
          {value}
        </CustomText>
        {imagePath ? <Image aria-hidden source={imagePath} resizeMode="contain" style={styles.logo} /> : null}
        {infoIconOnPress && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={i18n.general.help}
            onPress={infoIconOnPress}
            style={styles.help}
          >
            <Icon icon={Icons.infoBorder} size={20} color={CustomerColors.primaryShade} />
          </Pressable>
        )}
      </View>
      {subTitle ? (
        <CustomText kind="note" style={styles.subTitle}>
          {cleanName(subTitle)}
        </CustomText>
      ) : null}
    </View>
  </View>
);

const styles = themedStyles(() => ({
  // On a narrow phone an IBAN, which can't wrap, stands under its label.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 15,
    paddingVertical: 8,
  },
  label: { fontSize: 13, lineHeight: 24 },
  values: { flexGrow: 1, flexShrink: 1, maxWidth: '100%', alignItems: 'flex-end' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1, textAlign: TEXT_END },
  logo: { width: 20, height: 20 },
  // Larger than its place, for fingers.
  help: { padding: 12, margin: -12 },
  subTitle: { textAlign: TEXT_END },
}));
