import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CustomText, Icon, ScreenView } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerImages } from '#/theme/CustomerImages';
import { grown, TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { HiddenServerSwitch } from '../start/HiddenServerSwitch';
import { brandStage } from './brandStage';

interface GateViewProps {
  readonly title: string;
  /** Shown in the top bar instead of the screen's title. */
  readonly head?: ReactNode;
  readonly icon?: string;
  readonly text: string;
  /** Shown below the text, still on the bank's background picture. */
  readonly mark?: ReactNode;
  readonly hasBack?: boolean;
  readonly children: ReactNode;
}

/** The height that the number keys or buttons below the background picture need. */
const ANSWER = 460;
const [LEAST, MOST] = [210, 330];

/**
 * The height of the background picture. The text that asks for the PIN must fit on it, also in large letters, but the
 * last number keys must stay on screen.
 */
const stageUnder = (bar: number): number =>
  Math.min(MOST, Math.max(bar + grown(LEAST - bar, TIGHT_TEXT), Constants.screenHeight - ANSWER));

/**
 * A step before the generators of one-time passwords open. Its text stands on the bank's background picture, the number
 * keys or buttons below it.
 */
export function GateView({
  title,
  head,
  icon,
  text,
  mark,
  hasBack = true,
  children,
}: GateViewProps): ReactNode {
  const bar = Constants.topBarHeight + (useContext(SafeAreaInsetsContext)?.top ?? 0);
  const stage = stageUnder(bar);
  return (
    <ScreenView
      {...brandStage(CustomerImages.otpLoginHeader, stage)}
      title={title}
      topBarCenterView={head}
      showNavigationButton={hasBack}
    >
      <View style={[styles.question, { height: stage - bar }]}>
        <HiddenServerSwitch>
          <Icon icon={icon} size={40} color={Colors.white} resizable={false} />
        </HiddenServerSwitch>
        <CustomText maxFontSizeMultiplier={TIGHT_TEXT} style={styles.text}>
          {text}
        </CustomText>
        {mark}
      </View>
      <View style={styles.answer}>{children}</View>
    </ScreenView>
  );
}

const styles = themedStyles(() => ({
  question: { alignItems: 'center', justifyContent: 'center', gap: 15, paddingHorizontal: 30 },
  text: { textAlign: 'center', color: Colors.white },
  answer: { flex: 1, justifyContent: 'center', padding: 15 },
}));
