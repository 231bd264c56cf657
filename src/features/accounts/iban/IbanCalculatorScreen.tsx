import type { ReactNode } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomButton,
  CustomButtonStyles,
  CustomText,
  forgetMistake,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { Latest, Services } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { shareText } from '#/ui/sharing/shareText';
import { themedStyles } from '#/ui/styles/themedStyles';
import { PageContent } from '#/ui/styles/pageContent';
import { IbanCalculatorSkeletonLoader } from './IbanCalculatorSkeletonLoader';
import { type AccountResult, describeResult, ResultPanel } from './ResultPanel';

interface State {
  readonly typed: string;
  readonly result?: AccountResult;
  readonly isLoading: boolean;
}

/** Converts one number of an account into another, and shows the account's owner. */
export abstract class IbanCalculatorScreen extends BaseScreen<object, State> {
  override state: State = { typed: '', isLoading: false };

  protected abstract readonly resultType: AccountResult['type'];
  protected abstract getPrompt(): string | undefined;
  protected abstract renderInput(): ReactNode;
  /** Checks the typed number. If it is wrong, tells the customer. */
  protected abstract isValid(): boolean;
  protected abstract convert(): Promise<string | undefined>;

  private readonly inquiries = new Latest();

  /** Removes the result, which belongs to the number that was typed before. */
  protected readonly type = (typed: string): void => {
    this.inquiries.drop();
    this.setState({ typed, result: undefined, isLoading: false });
  };

  protected explain(error: unknown): void {
    this.showFailure(error, 'calculateIban.exceptions');
  }

  calculate = async (): Promise<void> => {
    Keyboard.dismiss();
    if (this.state.isLoading || !this.isValid()) return;
    const isWanted = this.inquiries.ask();
    forgetMistake();
    this.setState({ isLoading: true });
    try {
      const value = await this.convert();
      const ownerName = value && (await this.findOwner(value));
      if (!isWanted()) return;
      if (value) this.setState({ result: { type: this.resultType, value, ownerName } });
      else this.showError();
    } catch (error) {
      if (isWanted()) this.explain(error);
    } finally {
      if (isWanted()) this.setState({ isLoading: false });
    }
  };

  /** The owner's name. If it can't be loaded, the converted number is shown alone. */
  private async findOwner(value: string): Promise<string | undefined> {
    const account = this.resultType === 'IBAN' ? { ibanNumber: value } : { depositNumber: value };
    try {
      return (await Services.getCustomerInfo(account)).data.fullName;
    } catch {
      return undefined;
    }
  }

  private readonly share = (): void => {
    const { result } = this.state;
    if (!result) return;
    const { sourceIbanNumber, sourceDepositNumber } = i18n.transferReport;
    const title = result.type === 'IBAN' ? sourceIbanNumber : sourceDepositNumber;
    shareText(describeResult(result), title).catch(() => this.showError());
  };

  override render(): ReactNode {
    const { result, isLoading } = this.state;
    const { calculateIban, calculateDeposit } = i18n.calculateIban;
    const prompt = this.getPrompt();
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtonsStyle="link"
        footerButtons={
          result && [
            {
              text: i18n.share.share,
              icon: Icons.generalMedium.share,
              style: 'secondary',
              onPress: this.share,
            },
          ]
        }
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <PanelContainer hasMargin={false} hasShadow>
            {prompt ? <CustomText style={styles.prompt}>{prompt}</CustomText> : null}
            {this.renderInput()}
            <CustomButton
              title={this.resultType === 'IBAN' ? calculateIban : calculateDeposit}
              disable={isLoading}
              backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth, styles.button]}
              onPress={() => void this.calculate()}
            />
          </PanelContainer>
          <View>
            {isLoading ? (
              <IbanCalculatorSkeletonLoader />
            ) : (
              result && <ResultPanel key={result.value} result={result} />
            )}
          </View>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { ...PageContent, gap: 25 },
  prompt: { marginBottom: 15 },
  button: { marginTop: 20 },
}));
