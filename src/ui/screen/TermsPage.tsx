import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '../basics/CustomText';
import { HintList } from '../basics/HintRowItem';
import { PanelContainer } from '../basics/PanelContainer';
import { ScreenView } from './ScreenView';
import { PageContent } from '../styles/pageContent';

interface TermsPageProps {
  /** That of the screen, when absent. */
  readonly title?: string;
  readonly agreeTitle?: string;
  readonly onAgree: () => void;
  readonly cancelTitle?: string;
  readonly onCancel: () => void;
  readonly heading?: string;
  /** Comes before the terms. */
  readonly head?: ReactNode;
  /** Each with a bullet. */
  readonly terms: readonly string[];
  /** Comes after them. */
  readonly foot?: ReactNode;
}

/** On what terms the bank does something; the customer goes on once he agrees. */
export const TermsPage = ({
  title,
  agreeTitle = i18n.general.agree,
  onAgree,
  cancelTitle = i18n.general.cancel,
  onCancel,
  heading,
  head,
  terms,
  foot,
}: TermsPageProps): ReactNode => (
  <ScreenView
    title={title}
    paddingHorizontal={0}
    footerButtons={[
      { text: agreeTitle, onPress: onAgree },
      { text: cancelTitle, style: 'secondary', onPress: onCancel },
    ]}
  >
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <PanelContainer hasMargin={false}>
        {heading ? (
          <CustomText fontWeight="bold" style={styles.heading}>
            {heading}
          </CustomText>
        ) : null}
        {head}
        <HintList hints={terms} />
        {foot}
      </PanelContainer>
    </ScrollView>
  </ScreenView>
);

const styles = StyleSheet.create({
  content: PageContent,
  heading: { marginBottom: 15 },
});
