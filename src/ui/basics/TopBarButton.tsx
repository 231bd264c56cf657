import { useRef, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { System } from '#/app/System';
import { Pressable } from '#/platform/pressable';
import { vibrate } from '#/platform/vibration';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { ResponsiveUtils } from '#/theme/ResponsiveUtils';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { useNativeDriver } from '../styles/motion';
import { themedStyles } from '../styles/themedStyles';

export interface TopBarActionButton {
  readonly icon: string;
  readonly onPress?: () => void;
  /** The button's name: shown while it is held, and read out by screen readers. */
  readonly tooltip?: string;
  /** Marks the button with a dot while this feature counts as new. */
  readonly badgeKey?: string;
}

export interface TopBarButtonProps extends TopBarActionButton {
  color?: string;
  /** The end of the bar at which the button stands. */
  type?: 'start' | 'end';
  accessibilityLabel?: string;
}

const FADE = { duration: 250, useNativeDriver } as const;

export function TopBarButton({
  icon,
  onPress,
  color = Colors.textDark,
  type = 'start',
  tooltip,
  badgeKey,
  accessibilityLabel = tooltip,
}: TopBarButtonProps): ReactNode {
  const [opacity] = useState(() => new Animated.Value(0));
  const isShowing = useRef(false);

  const showAndHideTooltip = () => {
    if (isShowing.current) return;
    isShowing.current = true;
    vibrate(2);
    Animated.sequence([Animated.timing(opacity, { toValue: 1, ...FADE }), Animated.delay(1000)]).start(() => {
      isShowing.current = false;
      Animated.timing(opacity, { toValue: 0, ...FADE }).start();
    });
  };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      delayLongPress={250}
      onPress={() => onPress?.()}
      onLongPress={tooltip ? showAndHideTooltip : undefined}
      style={[styles.button, { width: ResponsiveUtils.isSmallScreen() ? 44 : 50 }]}
    >
      {({ pressed }) => (
        <>
          <View>
            <Icon
              icon={icon}
              size={Constants.topBarIconSize()}
              color={color}
              resizable={false}
              style={pressed && styles.pressed}
            />
            {badgeKey && System.getInstance().newFeaturesBadge.newKeys.has(badgeKey) && (
              <View style={styles.dot} />
            )}
          </View>
          {tooltip ? (
            <Animated.View aria-hidden style={[styles.tooltip, styles[type], { opacity }]}>
              <CustomText
                kind="caption"
                numberOfLines={1}
                maxFontSizeMultiplier={1.5}
                style={styles.tooltipText}
              >
                {tooltip}
              </CustomText>
            </Animated.View>
          ) : null}
        </>
      )}
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  button: { height: Constants.topBarHeight, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  // Wider than the button; the text extends towards the middle of the bar.
  tooltip: { position: 'absolute', top: Constants.topBarHeight - 5, width: 200, pointerEvents: 'none' },
  start: { start: 3, alignItems: 'flex-start' },
  end: { end: 3, alignItems: 'flex-end' },
  tooltipText: {
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: '#000000cc',
    color: Colors.white,
  },
  dot: {
    position: 'absolute',
    top: 0,
    end: 2,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: Colors.failedTextColor,
  },
}));
