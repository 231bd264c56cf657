import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { PanelContainer } from './PanelContainer';
import { themedStyles } from '../styles/themedStyles';

interface Props {
  readonly text: string;
  readonly hasMargin?: boolean;
  /** Draws the panel as a warning. */
  readonly isWarning?: boolean;
}

/** A panel with what customers should know before they continue. */
export const InfoPanel = ({ text, hasMargin, isWarning = false }: Props): ReactNode => (
  <PanelContainer panelType={isWarning ? 'warning' : 'info'} hasMargin={hasMargin} paddingVertical={10}>
    <View style={styles.row}>
      <Icon
        icon={Icons.infoBorder}
        size={20}
        color={isWarning ? Colors.textDark : CustomerColors.primaryShade}
      />
      <CustomText kind="note" style={styles.text}>
        {text}
      </CustomText>
    </View>
  </PanelContainer>
);

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
}));
