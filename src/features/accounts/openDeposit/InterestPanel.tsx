import { Component, createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, CustomWheelPicker, DashView, DepositPicker, PanelContainer } from '#/kit/ui';
import type { DepositRecord } from '#/models/DepositRecord';
import { BrandSwitch } from '#/ui/inputs/BrandSwitch';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { Investment } from './depositProducts';

/** The days that every month has. */
const DAYS = Array.from({ length: 30 }, (_, index) => String(index + 1));

interface Props {
  /** The currency of the interest. */
  readonly currency: string;
}

interface State {
  readonly staysHere: boolean;
}

/** On which day the new deposit's interest is paid, and whether into itself or into another deposit. */
export class InterestPanel extends Component<Props, State> {
  override state: State = { staysHere: true };
  private readonly day = createRef<CustomWheelPicker>();
  private readonly receiver = createRef<DepositPicker>();

  /** Undefined while a field is empty. */
  getValue = (): Investment | undefined => {
    const interestSettlementDay = this.day.current?.getValue().value;
    const { value: deposit } = this.receiver.current?.getValue() ?? {};
    const { staysHere } = this.state;
    if (!interestSettlementDay || !(staysHere || deposit)) return undefined;
    return { interestSettlementDay, interestToDepositNumber: staysHere ? null : (deposit ?? null) };
  };

  private readonly turn = (staysHere: boolean): void => {
    this.setState({ staysHere });
    if (staysHere) this.receiver.current?.clear();
  };

  private readonly choose = (deposit?: DepositRecord): void => this.setState({ staysHere: !deposit });

  override render(): ReactNode {
    const { staysHere } = this.state;
    const { thisDepositEarnsInterest, depositInterestTo } = i18n.accountInfoScreen.openDeposit;
    return (
      <PanelContainer hasMargin={false} hasShadow>
        <View style={styles.fields}>
          <CustomWheelPicker
            ref={this.day}
            data={DAYS}
            placeholder={i18n.digitalSigning.chooseInterestDay}
            required
          />
          <View style={styles.row}>
            <CustomText style={styles.text}>{thisDepositEarnsInterest}</CustomText>
            <BrandSwitch
              accessibilityLabel={thisDepositEarnsInterest}
              value={staysHere}
              onValueChange={this.turn}
            />
          </View>
          <View style={styles.row}>
            <DashView borderStyle="solid" />
            <CustomText kind="note" quiet>
              {i18n.general.or}
            </CustomText>
            <DashView borderStyle="solid" />
          </View>
          <DepositPicker
            ref={this.receiver}
            placeholder={depositInterestTo}
            required={!staysHere}
            useClearButton
            filter={{ currency: this.props.currency }}
            onSelectItem={this.choose}
          />
        </View>
      </PanelContainer>
    );
  }
}

const styles = themedStyles(() => ({
  fields: { gap: 10 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
}));
