import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Tones } from '../styles/tones';

interface SubTitleViewProps {
  text: string;
  align: ViewStyle['justifyContent'];
  icon?: string;
  iconSize: number;
}

export function SubTitleView({ text, align, icon, iconSize }: SubTitleViewProps): ReactNode {
  return (
    <View style={[styles.row, { justifyContent: align }]}>
      {icon ? <Icon icon={icon} size={iconSize} color={Tones.quiet} style={styles.icon} /> : null}
      <CustomText kind="caption" quiet style={styles.text}>
        {text}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 15, paddingBottom: 10 },
  icon: { marginEnd: 5 },
  text: { flexShrink: 1, top: 1 },
});
