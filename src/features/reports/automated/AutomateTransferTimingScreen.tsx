import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomDatePicker,
  CustomText,
  CustomTextInput,
  FormScroll,
  ScreenView,
  SwitchButton,
} from '#/kit/ui';
import { StringUtils, TransferUtils } from '#/kit/utils';
import type { AutomateTransferDetails } from '#/models/TransferParams';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { PageContent } from '#/ui/styles/pageContent';
import { chooseCount } from './chooseCount';
import {
  calculateTiming,
  generateSelectedPeriodLabel,
  generateWheelPickerData,
  getInputsError,
  type Period,
  PERIODS,
} from './schedule';

interface Props {
  /** The schedule to edit, if the customer has already set one. */
  readonly automateTransferDetails?: AutomateTransferDetails;
  readonly onAutoTransferDetailsSubmit?: (details: AutomateTransferDetails) => void;
}

interface State {
  readonly subject: string;
  readonly selectedPeriod: Period;
  /**
   * The selected row of the wheel on which the customer chooses the number of transfers. Row 0 stands for one transfer.
   */
  readonly selectedIndex?: number;
}

/** Where the customer chooses the first date, the interval and the number of scheduled transfers. */
export class AutomateTransferTimingScreen extends BaseScreen<Props, State> {
  override state: State = {
    subject: this.props.automateTransferDetails?.subject ?? '',
    selectedPeriod: this.props.automateTransferDetails?.selectedPeriod ?? 'monthly',
    selectedIndex: this.props.automateTransferDetails?.selectedIndex,
  };

  private readonly startDate = createRef<CustomDatePicker>();

  private readonly choosePeriod = (index: number): void =>
    this.setState({ selectedPeriod: PERIODS[index] ?? 'monthly', selectedIndex: undefined });

  private readonly openCounts = async (): Promise<void> => {
    const { selectedPeriod, selectedIndex } = this.state;
    const chosen = await chooseCount({
      title: i18n.transfer.automateTransfer.timing.repeatsPeriod[selectedPeriod],
      rows: generateWheelPickerData(selectedPeriod),
      selectedIndex,
    });
    if (chosen !== undefined) this.setState({ selectedIndex: chosen });
  };

  private readonly showDates = (): void => {
    const { subject, selectedPeriod, selectedIndex } = this.state;
    const startDate = this.startDate.current?.getValue().value ?? '';
    const count = selectedIndex === undefined ? undefined : selectedIndex + 1;
    const mistake = getInputsError(subject, startDate, count);
    if (mistake) this.showMistake(...mistake);
    if (mistake || count === undefined) return;
    const automateTransferDetails: AutomateTransferDetails = {
      subject,
      startDate,
      selectedPeriod,
      selectedIndex,
      computedTiming: calculateTiming(selectedPeriod, startDate, count),
    };
    this.navigateTo({
      screenName: ScreensName.transfer.automateTransferTimingResultScreen,
      title: i18n.transfer.automateTransfer.title,
      passProps: {
        automateTransferDetails,
        onAutoTransferDetailsSubmit: this.props.onAutoTransferDetailsSubmit,
      },
    });
  };

  override render(): ReactNode {
    const { timing, title } = i18n.transfer.automateTransfer;
    const { subject, selectedPeriod, selectedIndex } = this.state;
    const countTitle = timing.repeatsPeriod[selectedPeriod];
    return (
      <ScreenView
        title={title}
        screenType="Panel"
        paddingHorizontal={0}
        useKeyboardAvoidingView
        footerButtons={[{ text: i18n.general.continue, onPress: this.showDates }]}
      >
        <FormScroll contentContainerStyle={styles.content}>
          <CustomTextInput
            placeholder={timing.subject}
            value={subject}
            required
            onChangeText={(text) => this.setState({ subject: text })}
          />
          <View style={styles.period}>
            <SwitchButton
              items={PERIODS.map((period) => timing.period[period])}
              activeIndex={PERIODS.indexOf(selectedPeriod)}
              onPanelScreen
              onChange={this.choosePeriod}
            />
            <CustomText kind="note" quiet style={styles.hint}>
              {timing.hintMessage[selectedPeriod]}
            </CustomText>
          </View>
          <CustomDatePicker
            ref={this.startDate}
            placeholder={timing.startingDate}
            required
            currentDate={TransferUtils.firstPossibleDay()}
            value={this.props.automateTransferDetails?.startDate}
          />
          <CustomTextInput
            placeholder={countTitle}
            required
            value={StringUtils.localizeNumbers(generateSelectedPeriodLabel(selectedIndex, selectedPeriod))}
            editable={false}
            onPress={this.openCounts}
            buttons={[{ icon: Icons.down, onPress: this.openCounts, accessibilityLabel: countTitle }]}
          />
        </FormScroll>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { ...PageContent, gap: 15 },
  period: { gap: 10, marginTop: 5 },
  hint: { textAlign: 'center' },
}));
