import { type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { CustomText, Icon, PanelContainer } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { HorizontalWipeAnimation } from './HorizontalWipeAnimation';

export interface WidgetWrapperProps {
  readonly headerTitle?: string;
  /** Leaves only the title to press. */
  readonly loading?: boolean;
  readonly onPress?: () => void;
  /** Of the whole title row. */
  readonly onMoreButtonPress?: () => void;
  readonly onButtonPress?: () => void;
  readonly buttonTitle?: string;
  readonly children: ReactNode;
}

/** The frame of every widget on the dashboard. */
export function WidgetWrapper({
  headerTitle = '',
  loading = false,
  onPress,
  onMoreButtonPress,
  onButtonPress,
  buttonTitle,
  children,
}: WidgetWrapperProps): ReactNode {
  return (
    <PanelContainer hasMargin={false} hasShadow paddingVertical={0}>
      {(headerTitle || onMoreButtonPress) && (
        <Pressable
          accessibilityRole={onMoreButtonPress ? 'button' : undefined}
          disabled={!onMoreButtonPress}
          onPress={onMoreButtonPress}
          style={styles.header}
        >
          <View style={styles.title}>
            <HorizontalWipeAnimation text={headerTitle}>
              <CustomText kind="note" quiet numberOfLines={1}>
                {headerTitle}
              </CustomText>
            </HorizontalWipeAnimation>
          </View>
          {onMoreButtonPress && !loading && (
            <Icon icon={Icons.generalMedium.moreVertical} size={20} color={Colors.textDark} />
          )}
        </Pressable>
      )}
      {onPress && !loading ? (
        <Pressable accessibilityRole="button" onPress={onPress} style={styles.body}>
          {children}
        </Pressable>
      ) : (
        <View style={styles.body}>{children}</View>
      )}
      {onButtonPress && buttonTitle && !loading ? (
        <Pressable accessibilityRole="button" onPress={onButtonPress} style={styles.button}>
          <CustomText kind="note" fontWeight="bold" style={styles.buttonText}>
            {buttonTitle}
          </CustomText>
        </Pressable>
      ) : null}
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 5 },
  title: { flex: 1 },
  body: { paddingTop: 5, paddingBottom: Constants.viewPadding },
  button: {
    minHeight: 48,
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginHorizontal: -Constants.viewPadding,
    paddingHorizontal: Constants.viewPadding,
    borderTopWidth: 1,
    borderTopColor: Colors.divider,
  },
  buttonText: { color: CustomerColors.primaryShade },
}));
