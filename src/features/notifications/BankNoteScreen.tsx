import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, ErrorMessage, PanelContainer, ScreenView, Waiting } from '#/kit/ui';
import { ExceptionMessageResolver, Services } from '#/kit/utils';
import { themedStyles } from '#/ui/styles/themedStyles';
import { knownNote } from '#/utils/customer/knownNote';

interface State {
  /** `undefined` until the bank has answered; empty if the bank has no note. */
  readonly note?: string;
  readonly problem?: string;
}

/** The bank's note, which is the same for all customers. */
export class BankNoteScreen extends BaseScreen<object, State> {
  override state: State = {};

  override componentDidMount(): void {
    void this.load();
  }

  private readonly load = async (): Promise<void> => {
    this.setState({ problem: undefined });
    try {
      const { data } = await Services.getBankNote();
      this.setState({ note: data.note ?? '' });
      await knownNote.markRead();
    } catch (error) {
      this.setState({
        problem: ExceptionMessageResolver.describe(error),
      });
    }
  };

  private renderNote(): ReactNode {
    const { note, problem } = this.state;
    if (note) {
      return (
        <PanelContainer hasShadow>
          <CustomText selectable>{note}</CustomText>
        </PanelContainer>
      );
    }
    if (problem) return <ErrorMessage message={problem} onTrayAgainPress={() => void this.load()} />;
    if (note === '') return <ErrorMessage message={i18n.kartabl.emptyMessage} />;
    return <Waiting />;
  }

  override render(): ReactNode {
    return (
      <ScreenView title={i18n.bankNote.alertTitle} paddingHorizontal={0}>
        <ScrollView contentContainerStyle={styles.content}>{this.renderNote()}</ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { flexGrow: 1, paddingTop: 10 },
}));
