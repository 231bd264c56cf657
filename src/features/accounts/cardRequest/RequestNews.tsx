import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Animation, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { PageContent } from '#/ui/styles/pageContent';

interface RequestNewsProps {
  /** Set when the request has succeeded. If absent, it is still being processed. */
  readonly title?: string;
  readonly text: string;
  readonly buttonTitle: string;
  readonly onPress: () => void;
}

/** Shows the state of a request for a card. */
export const RequestNews = ({ title, text, buttonTitle, onPress }: RequestNewsProps): ReactNode => (
  <ScreenView paddingHorizontal={0} footerButtons={[{ text: buttonTitle, onPress }]}>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <PanelContainer hasMargin={false} hasShadow>
        <View style={styles.news}>
          <Animation
            source={title ? AnimationsLottie.successV2 : AnimationsLottie.pending}
            loop={false}
            style={styles.sign}
          />
          {title ? (
            <CustomText fontWeight="bold" style={[styles.text, styles.good]}>
              {title}
            </CustomText>
          ) : null}
          <CustomText style={styles.text}>{text}</CustomText>
        </View>
      </PanelContainer>
    </ScrollView>
  </ScreenView>
);

const styles = themedStyles(() => ({
  content: PageContent,
  news: { alignItems: 'center', gap: 10, paddingVertical: 15 },
  sign: { width: 75, height: 75 },
  text: { textAlign: 'center' },
  good: { color: Tones.rightText },
}));
