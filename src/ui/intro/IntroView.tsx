import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { storage } from '#/platform/storage';
import { Colors } from '#/theme/Colors';
import { CustomButton } from '../basics/CustomButton';
import { CustomButtonStyles } from '../basics/CustomButtonStyles';
import { CustomText } from '../basics/CustomText';
import { SafeAreaViewContainer } from '../screen/SafeAreaViewContainer';
import { useNativeDriver } from '../styles/motion';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { intros } from './intros';

const FADE = { duration: 200, useNativeDriver } as const;
const DELAY = 500;

/** True once in the life of an installation. */
async function takeTurn(name: keyof typeof intros): Promise<boolean> {
  const key = AppConstants.ASYNC_STORAGE_KEYS.INTROS[name];
  if ((await storage.get(key)) === 'true') return false;
  await storage.set(key, 'true');
  return true;
}

/** Covers a screen when somebody opens it for the first time, and says what it is good for. Stands beside its frame. */
export function IntroView({ introName }: { readonly introName: keyof typeof intros }): ReactNode {
  const [isShown, setShown] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    let isOpen = true;
    takeTurn(introName).then(
      (isFirst) => isOpen && isFirst && setShown(true),
      // The screen itself explains enough.
      () => undefined,
    );
    return () => {
      isOpen = false;
    };
  }, [introName]);

  useEffect(() => {
    if (isShown) Animated.timing(opacity, { toValue: 1, delay: DELAY, ...FADE }).start();
  }, [isShown, opacity]);

  if (!isShown) return null;
  const { image, title, description, buttonTitle } = intros[introName]();
  const leave = (): void => Animated.timing(opacity, { toValue: 0, ...FADE }).start(() => setShown(false));
  return (
    <Animated.View role="dialog" aria-modal aria-label={title} style={[styles.cover, { opacity }]}>
      <SafeAreaViewContainer>
        <ScrollView contentContainerStyle={styles.content}>
          <Image source={image} resizeMode="contain" style={styles.image} />
          <CustomText role="heading" fontWeight="bold" style={styles.title}>
            {title}
          </CustomText>
          <CustomText style={styles.description}>{description}</CustomText>
        </ScrollView>
        <View style={styles.footer}>
          <CustomButton
            title={buttonTitle}
            backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
            onPress={leave}
          />
        </View>
      </SafeAreaViewContainer>
    </Animated.View>
  );
}

const styles = themedStyles(() => ({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.screenBackgroundColor },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 30 },
  image: { width: '100%', height: 300, marginBottom: 30 },
  title: { fontSize: 18, lineHeight: 28, textAlign: 'center' },
  description: { marginTop: 10, fontSize: 14, lineHeight: 24, textAlign: 'center', color: Tones.quiet },
  footer: { paddingHorizontal: 15, paddingVertical: 10 },
}));
