import { memo, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Elevation } from '../styles/elevation';
import { Surface } from '../styles/Surface';
import { themedStyles } from '../styles/themedStyles';

export interface PanelContainerProps {
  children?: ReactNode;
  bgColor?: string;
  hasShadow?: boolean;
  panelType?: 'error' | 'info' | 'success' | 'warning' | 'neutral';
  hasMargin?: boolean;
  paddingHorizontal?: number;
  paddingVertical?: number;
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
}

export const PanelContainer = memo(function PanelContainer({
  children,
  bgColor,
  hasShadow = false,
  panelType,
  hasMargin = true,
  paddingHorizontal = Constants.viewPadding,
  paddingVertical = Constants.viewPadding,
  style,
  onLayout,
}: PanelContainerProps) {
  return (
    <Surface value="panel">
      <View
        onLayout={onLayout}
        style={[
          styles.panel,
          { paddingHorizontal, paddingVertical },
          hasMargin && styles.margin,
          hasShadow && Elevation.tile,
          {
            backgroundColor: panelType
              ? Colors.panelType[panelType]
              : (bgColor ?? Colors.panelBackgroundColor),
          },
          style,
        ]}
      >
        {children}
      </View>
    </Surface>
  );
});

const styles = themedStyles(() => ({
  panel: { borderRadius: Constants.panelRadius, overflow: 'hidden' },
  margin: { marginHorizontal: 15, marginBottom: 15 },
}));
