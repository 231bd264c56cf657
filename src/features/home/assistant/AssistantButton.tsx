import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Icon, Touchable } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { Elevation } from '#/ui/styles/elevation';
import { themedStyles } from '#/ui/styles/themedStyles';
import { AssistantUtils } from './AssistantUtils';

/** The floating button that opens the assistant, for customers who are offered it. */
export function AssistantButton(): ReactNode {
  if (!AssistantUtils.isEligibleToShow()) return null;
  return (
    <Touchable
      accessibilityLabel={i18n.assistant.welcomeMsg}
      onPress={() => void AssistantUtils.show()}
      style={styles.button}
    >
      <Icon icon={Icons.assistant.microphoneHome} size={30} color={CustomerColors.primaryShade} />
    </Touchable>
  );
}

const SIZE = 65;

const styles = themedStyles(() => ({
  button: {
    position: 'absolute',
    bottom: 40,
    end: 15,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: Colors.panelBackgroundColor,
    ...Elevation.tile,
  },
}));
