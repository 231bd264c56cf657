import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { PanelContainer, ScreenView } from '#/kit/ui';
import { HintRowItem } from '#/ui/basics/HintRowItem';

interface TermsPageProps {
  /** That of the screen, when absent. */
  readonly title?: string;
  readonly agreeTitle?: string;
  readonly onAgree: () => void;
  readonly cancelTitle?: string;
  readonly onCancel: () => void;
  /** Comes first in the panel. */
  readonly head?: ReactNode;
  /** Each with a bullet. */
  readonly terms?: readonly string[];
  /** Comes last in the panel. */
  readonly foot?: ReactNode;
}

/** On what terms the bank does something; the customer goes on once he agrees. */
export const TermsPage = ({
  title,
  agreeTitle = i18n.general.agree,
  onAgree,
  cancelTitle = i18n.general.cancel,
  onCancel,
  head,
  terms = [],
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
        {head}
        {terms.map((text) => (
          <HintRowItem key={text} data={text} />
        ))}
        {foot}
      </PanelContainer>
    </ScrollView>
  </ScreenView>
);

const styles = StyleSheet.create({ content: { padding: 15 } });
