import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '../basics/CustomText';
import { HintList } from '../basics/HintRowItem';
import { PanelContainer } from '../basics/PanelContainer';
import { ScreenView } from './ScreenView';
import { PageContent } from '../styles/pageContent';

interface TermsPageProps {
  /** Title in the top bar; by default the screen's own. */
  readonly title?: string;
  readonly agreeTitle?: string;
  readonly onAgree: () => void;
  readonly cancelTitle?: string;
  readonly onCancel: () => void;
  readonly heading?: string;
  /** Shown before the terms. */
  readonly head?: ReactNode;
  /** The terms; each is shown with a bullet. */
  readonly terms: readonly string[];
  /** Shown after the terms. */
  readonly foot?: ReactNode;
}

/** The page with the bank's terms for a service. The customer continues when he agrees. */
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
