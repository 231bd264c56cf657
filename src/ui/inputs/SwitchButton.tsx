import { Component, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { isDark } from '#/theme/displaySetting';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { CustomText } from '../basics/CustomText';
import { fitName, lengthOf } from '../styles/fittingSize';
import { useNativeDriver } from '../styles/motion';
import { Surface } from '../styles/Surface';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

export interface SwitchButtonProps {
  items?: readonly string[];
  activeIndex?: number;
  itemWidth?: number;
  activeColor?: string;
  onPanelScreen?: boolean;
  /** The switch stands on the bank's colour, as on the screen of cards and deposits. */
  isOnColour?: boolean;
  onChange?: (index: number) => void;
}

const PADDING = 4;
const TITLE_SIZE = 13;
const SMALLEST_TITLE = 9;
/** The switch is never wider than this, so that it fits into a panel on a narrow phone. */
const WIDEST = Constants.screenWidth - 4 * Constants.viewPadding;

/** A switch of titled segments with a highlight that slides under the active one. */
export class SwitchButton extends Component<SwitchButtonProps, { readonly activeIndex: number }> {
  static override contextType = Surface;

  override state = { activeIndex: this.props.activeIndex ?? 0 };

  private readonly position = new Animated.Value(this.state.activeIndex);

  /** Does the same as a press on the segment. Parent components call it by this name, spelling mistake included. */
  switchThump = (activeIndex: number): void => {
    this.setState({ activeIndex });
    Animated.timing(this.position, { toValue: activeIndex, duration: 150, useNativeDriver }).start();
    this.props.onChange?.(activeIndex);
  };

  override render(): ReactNode {
    const { items = [], activeColor, onPanelScreen = false, isOnColour = false } = this.props;
    const longest = Math.max(0, ...items.map(lengthOf)) * TITLE_SIZE + 2 * PADDING;
    const usual = items.length > 2 ? 100 : 120;
    const itemWidth =
      this.props.itemWidth ?? Math.min(Math.max(usual, longest), (WIDEST - 2 * PADDING) / items.length);
    // All titles get the same font size, at which the longest one fits.
    const fits = items.map((title) => fitName(title, itemWidth - 2 * PADDING, TITLE_SIZE, SMALLEST_TITLE));
    const fontSize = Math.min(...fits.map((fit) => fit.fontSize));
    const most = Math.min(...fits.map((fit) => fit.most));
    const isOnPanel = onPanelScreen || (this.context as Surface) === 'panel';
    const step = GeneralUtils.isRtl() ? -itemWidth : itemWidth;
    const translateX = this.position.interpolate({ inputRange: [0, 1], outputRange: [0, step] });
    return (
      <View
        accessibilityRole="tablist"
        // The segments are higher than the box. Without `collapsable`, screen readers could read them after the list
        // below.
        collapsable={false}
        style={[styles.box, isOnPanel && styles.boxOnPanel, isOnColour && styles.boxOnColour]}
      >
        <Animated.View
          style={[
            styles.thumb,
            isOnPanel && styles.thumbOnPanel,
            isOnColour && styles.thumbOnColour,
            { width: itemWidth, transform: [{ translateX }] },
            activeColor ? { backgroundColor: activeColor } : null,
          ]}
        />
        {items.map((title, index) => {
          const isActive = index === this.state.activeIndex;
          return (
            <Pressable
              key={index}
              accessibilityRole="tab"
              aria-selected={isActive}
              onPress={() => this.switchThump(index)}
              style={[styles.item, { width: itemWidth }]}
            >
              <CustomText
                kind="note"
                quiet
                numberOfLines={1}
                maxFontSizeMultiplier={most}
                fontWeight={isActive ? 'bold' : 'normal'}
                style={[
                  { fontSize },
                  isOnColour && styles.titleOnColour,
                  isActive && (isOnPanel ? styles.activeTitleOnPanel : styles.activeTitle),
                  isActive && isOnColour && styles.activeTitleOnColour,
                ]}
              >
                {title}
              </CustomText>
            </Pressable>
          );
        })}
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  box: {
    alignSelf: 'center',
    flexDirection: 'row',
    height: 40,
    padding: PADDING,
    borderRadius: 10,
    backgroundColor: Colors.panelBackgroundColor,
  },
  boxOnPanel: { backgroundColor: Colors.screenBackgroundColor },
  thumb: {
    position: 'absolute',
    start: PADDING,
    top: PADDING,
    bottom: PADDING,
    borderRadius: 6,
    backgroundColor: CustomerColors.primaryTint,
  },
  thumbOnPanel: { backgroundColor: isDark() ? Tones.hairline : '#FDFDFD', boxShadow: '0 1px 3px #0E3A4224' },
  // The same colours in light and dark mode, since the bank's colour behind them is the same too.
  boxOnColour: { backgroundColor: '#00000033' },
  thumbOnColour: { backgroundColor: '#FDFDFD', boxShadow: '0 1px 3px #0E3A4224' },
  titleOnColour: { color: Colors.white },
  activeTitleOnColour: { color: '#1C1C1E' },
  // Higher than the box, so that fingers can hit it.
  item: { height: 44, marginVertical: -6, alignItems: 'center', justifyContent: 'center' },
  activeTitle: { color: CustomerColors.primaryShade },
  activeTitleOnPanel: { color: Colors.textDark },
}));
