import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Icon, Touchable } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { backIcon } from '#/ui/screen/backAction';
import { Elevation } from '#/ui/styles/elevation';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly onClosePress: () => void;
  readonly onCurrentLocationPress: () => void;
  /** Absent when there are no branches to search. */
  readonly onSearchPress?: () => void;
}

/** Buttons on top of the map, instead of a top bar. */
export function ToolBar({ onClosePress, onCurrentLocationPress, onSearchPress }: Props): ReactNode {
  const { currentLocation, search } = Icons.generalMedium;
  return (
    <View style={styles.bar}>
      <ToolButton icon={backIcon()} label={i18n.general.back} onPress={onClosePress} />
      <ToolButton icon={currentLocation} label={i18n.map.currentLocation} onPress={onCurrentLocationPress} />
      {onSearchPress && <ToolButton icon={search} label={i18n.general.search} onPress={onSearchPress} />}
    </View>
  );
}

interface ToolButtonProps {
  readonly icon: string;
  readonly label: string;
  readonly onPress: () => void;
}

const ToolButton = ({ icon, label, onPress }: ToolButtonProps): ReactNode => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.button}>
    <Icon icon={icon} size={24} color={Colors.textDark} />
  </Touchable>
);

const styles = themedStyles(() => ({
  bar: {
    position: 'absolute',
    top: 75,
    start: 25,
    borderRadius: 12,
    backgroundColor: Colors.panelBackgroundColor,
    ...Elevation.tile,
  },
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
}));
