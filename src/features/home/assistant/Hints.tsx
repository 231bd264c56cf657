import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon } from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

interface HintsProps {
  readonly isWhole: boolean;
  readonly onShowAll: () => void;
}

const SHORT = 3;

/** Examples of commands for the assistant: a few in a row, or all in a list. */
export function Hints({ isWhole, onShowAll }: HintsProps): ReactNode {
  const { hintTitle, hintSample, showAll } = i18n.assistant;
  const samples = Object.values(hintSample).slice(0, isWhole ? undefined : SHORT);
  const hints = samples.map((sample) => (
    <View key={sample} style={styles.hint}>
      <CustomText kind="note">{sample}</CustomText>
    </View>
  ));
  return (
    <View style={styles.column}>
      <CustomText kind="note" quiet>
        {hintTitle}
      </CustomText>
      {isWhole ? (
        hints
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {hints}
          <Pressable accessibilityRole="button" onPress={onShowAll} style={[styles.hint, styles.more]}>
            <CustomText kind="note" style={styles.moreText}>
              {showAll}
            </CustomText>
            <Icon icon={Icons.upSmall} size={16} color={CustomerColors.primaryShade} />
          </Pressable>
        </ScrollView>
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  column: { gap: 10 },
  row: { gap: 10 },
  hint: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderRadius: 12,
    backgroundColor: Colors.screenBackgroundColor,
  },
  more: { backgroundColor: Colors.assistant.hintMoreBackground },
  moreText: { color: CustomerColors.primaryShade },
}));
