import { type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { isDark } from '#/theme/displaySetting';
import { gradient } from '../styles/gradient';
import { Surface } from '../styles/Surface';
import { themedStyles } from '../styles/themedStyles';
import { FACE_HEIGHT, FACE_WIDTH } from './SliderStyles';

export interface FacePlateProps {
  /** Gradient colours from corner to corner. When absent, those of the app's light or dark theme. */
  readonly colors?: readonly [from: string, to: string];
  readonly style?: ViewStyle;
  readonly children?: ReactNode;
}

/** The background on which cards and deposits are drawn. */
export function FacePlate({
  colors = [Colors.panelBackgroundColor, CustomerColors.primaryTint],
  style,
  children,
}: FacePlateProps): ReactNode {
  const [from, to] = colors;
  return (
    <Surface value="panel">
      <View style={styles.shadow}>
        <View
          style={[
            styles.plate,
            { backgroundColor: from },
            gradient(`linear-gradient(200deg, ${from} 25%, ${to})`),
            style,
          ]}
        >
          {children}
        </View>
      </View>
    </Surface>
  );
}

const styles = themedStyles(() => ({
  shadow: {
    width: FACE_WIDTH,
    height: FACE_HEIGHT,
    borderRadius: Constants.panelRadius,
    boxShadow: isDark() ? '0 0 0 1px #FFFFFF12, 0 14px 24px -14px #00000099' : '0 20px 24px -20px #0E3A42A0',
  },
  plate: {
    flex: 1,
    paddingTop: 15,
    paddingHorizontal: 20,
    paddingBottom: 10,
    borderRadius: Constants.panelRadius,
    overflow: 'hidden',
  },
}));
