import { type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { DateUtils } from '#/utils/dates/DateUtils';
import { openLanguageMenu } from './languageMenu';

/**
 * For the top of a screen that customers see before the settings: today's date, and a button that changes the language.
 */
export function MyLanguage({ color = Colors.textDark }: { readonly color?: string }): ReactNode {
  return (
    <View style={styles.strip}>
      <CustomText kind="caption" style={{ color }}>
        {DateUtils.toLocaleDate(DateUtils.now(), DateUtils.Formats.simpleDate3)}
      </CustomText>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={i18n.login.changeLanguage}
        testID={AccessibilityLabels.LANGUAGE_SETTINGS_BUTTON}
        onPress={() => openLanguageMenu(true)}
        style={styles.button}
      >
        <Icon icon={Icons.language} size={25} color={color} />
      </Pressable>
    </View>
  );
}

const styles = themedStyles(() => ({
  strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
