import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ActionList, type BaseScreen, ScreenView } from '#/kit/ui';
import { PageContent } from '#/ui/styles/pageContent';
import type { Way } from './ways';

interface Props {
  readonly screen: BaseScreen;
  readonly ways: readonly Way[];
}

export const ChequeMenu = ({ screen, ways }: Props): ReactNode => (
  <ScreenView paddingHorizontal={0}>
    <ScrollView contentContainerStyle={styles.content}>
      <ActionList
        useArrow
        actionList={ways.map(({ icon, texts, title = texts.title, isClosed, ...way }) => ({
          icon,
          text: texts.title,
          description: texts.description,
          hide: isClosed,
          onPress: () => screen.navigateTo({ ...way, title }),
        }))}
      />
    </ScrollView>
  </ScreenView>
);

const styles = StyleSheet.create({
  content: PageContent,
});
