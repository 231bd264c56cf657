import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Image, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText, ListRowContainer } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { Operator } from '#/network/services/paymentServices';
import { Constants } from '#/theme/Constants';
import { Images } from '#/theme/Images';
import { isMotionReduced, useNativeDriver } from '#/ui/styles/motion';

interface Props {
  readonly operator: Operator;
  readonly currency?: string;
  readonly purchaseClick: (amount: string | number) => void;
}

/** The top-up amounts that the customer can buy from a mobile network. */
export const TopUpCustomList = ({ operator, currency, purchaseClick }: Props): ReactNode => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
    {operator.charges.map((amount, place) => (
      <Arriving key={amount} place={place}>
        <ListRowContainer onPress={() => purchaseClick(amount)}>
          <View style={styles.row}>
            <CustomText fontWeight="bold">
              {StringUtils.formatAmountWithCurrency(amount, currency)}
            </CustomText>
            <Image source={Images.thirdParty[operator.operator]} resizeMode="contain" style={styles.logo} />
          </View>
        </ListRowContainer>
      </Arriving>
    ))}
  </ScrollView>
);

/** Rows that slide in cover most of their distance at once, so that nobody waits for them. */
const easing = Easing.bezier(0.05, 0.95, 0.1, 1);

/** Lets a row slide in from below, a little later than the row above it. */
function Arriving({ place, children }: { readonly place: number; readonly children: ReactNode }): ReactNode {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const duration = 500 + 300 * place;
    const motion = Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver });
    motion.start();
    return () => motion.stop();
  }, [place, progress]);
  const distance = isMotionReduced() ? 0 : Constants.screenHeight;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return <Animated.View style={{ opacity: progress, transform: [{ translateY }] }}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 15, paddingBottom: 15 },
  row: { minHeight: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  logo: { width: 30, height: 30 },
});
