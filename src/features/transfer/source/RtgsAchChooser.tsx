import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseComponent, CustomText, forgetMistake, MivoPicker } from '#/kit/ui';
import { Services, StringUtils } from '#/kit/utils';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { describeLack, describeMethod, mergeMethods, type TransferMethod, TYPES } from './transferMethods';

interface Props {
  /** Only needed to ask the bank for the transfer methods: its answer is the same for all deposits. */
  readonly depositNumber?: string;
  readonly amount: string;
  readonly isPolTransferActiveToday?: boolean;
  /** Called with the customer's choice, and with the first method as soon as the list is loaded. */
  readonly onChoose: (method?: TransferMethod) => void;
}

interface State {
  /** The possible methods, best first; `undefined` until the bank has answered. */
  readonly methods?: readonly TransferMethod[];
  readonly hasFailed: boolean;
}

/**
 * Lets the customer choose how money is sent to an IBAN. Shows the commission and the time of arrival of each method.
 */
export class RtgsAchChooser extends BaseComponent<Props, State> {
  override state: State = { hasFailed: false };

  override componentDidMount(): void {
    void this.getAllTransfersCommissionAndIssues();
  }

  getAllTransfersCommissionAndIssues = async (): Promise<void> => {
    const { depositNumber, amount, isPolTransferActiveToday } = this.props;
    forgetMistake();
    this.setState({ hasFailed: false });
    try {
      const { data } = await Services.transferComissionAndIssueDetails({
        subsystemTypeList: ['POL', 'RTGS', 'ACH'],
        depositNumber,
        amount,
      });
      const methods = mergeMethods(data.transferDetailPreviewList ?? [], amount, isPolTransferActiveToday);
      this.setState({ methods });
    } catch (error) {
      this.setState({ hasFailed: true });
      this.showFailure(error);
    }
  };

  override render(): ReactNode {
    const { methods, hasFailed } = this.state;
    const { method, methodPickerTitle } = i18n.transfer;
    if (!methods) {
      return (
        <MivoPicker
          key={hasFailed ? 'failed' : 'loading'}
          loading={!hasFailed}
          error={hasFailed}
          onRefresh={this.getAllTransfersCommissionAndIssues}
          noSelectedView={null}
          modalTitle={hasFailed ? method : i18n.general.pleaseWait}
          renderItem={() => null}
        />
      );
    }
    return (
      <MivoPicker
        key="methods"
        data={methods}
        initialItemIndex={0}
        locked={methods.length < 2}
        noSelectedView={<CustomText quiet>{describeLack(this.props.amount)}</CustomText>}
        modalTitle={methods.length < 2 ? method : methodPickerTitle}
        disabledRowByKey="registrationAllowed"
        renderItem={({ item }) => <MethodRow method={item} />}
        onSelectItem={this.props.onChoose}
      />
    );
  }
}

function MethodRow({ method }: { readonly method: TransferMethod }): ReactNode {
  const { type, status, commissionAmountInfo, registrationAllowed } = method;
  const commission = StringUtils.formatAmountWithCurrency(
    commissionAmountInfo?.amount,
    commissionAmountInfo?.currency,
  );
  return (
    <View>
      <View style={styles.line}>
        <CustomText fontWeight="bold" style={!registrationAllowed && styles.closed}>
          {i18n.transfer[TYPES[type]]}
        </CustomText>
        {status === 'SUCCESSFUL' && commission !== '' && (
          <CustomText kind="note">{`${i18n.transfer.commission}:  ${commission}`}</CustomText>
        )}
      </View>
      <CustomText kind="caption" quiet>
        {describeMethod(method)}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  closed: { color: Tones.quiet },
}));
