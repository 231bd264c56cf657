import { PureComponent, type ReactNode } from 'react';
import { ActivityIndicator, Animated } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomText } from '../CustomText';
import { isMotionReduced, useNativeDriver } from '../motion';
import { themedStyles } from '../themedStyles';
import { Tones } from '../tones';

export interface CardOwnerNameProps {
  readonly ownerName?: string;
  readonly nickname?: string;
  /** Where the text stands on something printed. */
  readonly color?: string;
}

interface State extends Omit<CardOwnerNameProps, 'color'> {
  readonly loading: boolean;
}

/** The holder's name and the card's nickname. Its owner tells it of a new nickname. */
export class CardOwnerName extends PureComponent<CardOwnerNameProps, State> {
  override state: State = {
    ownerName: this.props.ownerName,
    nickname: this.props.nickname,
    loading: false,
  };

  private readonly shake = new Animated.Value(0);
  private readonly translateX = this.shake.interpolate({
    inputRange: [0, 1, 2, 3, 4],
    outputRange: [0, 5, 0, -5, 0],
    extrapolate: 'clamp',
  });

  setNicknameValue = (nickname?: string): void => this.setState({ nickname });

  setLoading = (loading: boolean): void => this.setState({ loading });

  animate = (): void => {
    if (isMotionReduced()) return;
    Animated.timing(this.shake, { toValue: 4, useNativeDriver }).start(() => this.shake.setValue(0));
  };

  override render(): ReactNode {
    const { ownerName, nickname, loading } = this.state;
    const { color } = this.props;
    return (
      <Animated.View style={[styles.row, { transform: [{ translateX: this.translateX }] }]}>
        {loading ? (
          <ActivityIndicator size={10} color={Colors.darkGray} />
        ) : (
          <CustomText numberOfLines={2} style={[styles.text, color ? { color } : null]}>
            {[ownerName, nickname].filter(Boolean).join(' - ')}
          </CustomText>
        )}
      </Animated.View>
    );
  }
}

const styles = themedStyles(() => ({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 20, color: Tones.quiet },
}));
