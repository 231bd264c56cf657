import { PureComponent, type ReactNode } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { storage } from '#/platform/storage';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Loader } from '../basics/Loader';
import { isMotionReduced } from '../styles/motion';
import { themedStyles } from '../styles/themedStyles';

interface State {
  readonly texts?: readonly string[];
}

const MOVE_TIME = 500;

async function readChanges(): Promise<readonly string[]> {
  try {
    const stored = await storage.get(AppConstants.ASYNC_STORAGE_KEYS.UPDATE_CHANGELIST);
    const texts: unknown = JSON.parse(stored ?? '[]');
    if (Array.isArray(texts) && texts.length > 0) return texts.map(String);
  } catch {
    // An unreadable list says as much as none.
  }
  return GeneralUtils.appIsOtp() ? [] : [i18n.update.globalChange];
}

/** What the update brings. */
export class ListItems extends PureComponent<object, State> {
  override state: State = {};
  private readonly openness = new Animated.Value(1);
  private readonly maxHeight = this.openness.interpolate({
    inputRange: [0, 1],
    outputRange: [0, 0.3 * GeneralUtils.getContainerHeight()],
  });

  override componentDidMount(): void {
    void readChanges().then((texts) => this.setState({ texts }));
  }

  closeListContainer = (): void => this.moveTo(0);

  openListContainer = (): void => this.moveTo(1);

  private moveTo(toValue: number): void {
    Animated.timing(this.openness, {
      toValue,
      duration: isMotionReduced() ? 0 : MOVE_TIME,
      useNativeDriver: false,
    }).start();
  }

  override render(): ReactNode {
    const { texts } = this.state;
    if (!texts) return <Loader loading width={60} height={40} />;
    return (
      <Animated.View style={[styles.box, { maxHeight: this.maxHeight }]}>
        <ScrollView contentContainerStyle={styles.rows}>
          {texts.map((text, index) => (
            <View key={index} style={styles.row}>
              <Icon icon={Icons.ellipse} size={5} color={CustomerColors.primary} style={styles.bullet} />
              <CustomText style={styles.text}>{text}</CustomText>
            </View>
          ))}
        </ScrollView>
      </Animated.View>
    );
  }
}

const styles = themedStyles(() => ({
  box: { alignSelf: 'stretch', overflow: 'hidden' },
  rows: { paddingHorizontal: 25, paddingVertical: 10, gap: 8 },
  row: { flexDirection: 'row', gap: 10 },
  bullet: { lineHeight: 24 },
  text: { flex: 1 },
}));
