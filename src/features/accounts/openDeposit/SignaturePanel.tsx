import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseComponent, CustomText, DepositPicker, ErrorMessage, Loader, PanelContainer } from '#/kit/ui';
import { DepositUtils, ExceptionMessageResolver } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import { Apis } from '#/network/Apis';
import type { Signature } from '#/network/apis/AccountApi';
import type { SignatureChoice } from './depositProducts';
import { SignatureImage, SignatureImagePicker } from './SignatureImagePicker';

interface State {
  /** The signatures that the bank has on file. Empty when it has none. */
  readonly signatures?: readonly Signature[];
  readonly chosen?: Signature;
  /** Deposits whose signature can be used instead, when the bank has none on file. */
  readonly candidates?: readonly DepositRecord[];
  readonly failure?: string;
}

const WHOLE = { offset: 0, length: 2000 } as const;

/** The customer chooses the signature for the new deposit: one on file, or that of another deposit. */
export class SignaturePanel extends BaseComponent<object, State> {
  override state: State = {};
  private sameAs?: DepositRecord;

  override componentDidMount(): void {
    void this.load();
  }

  getValue = (): SignatureChoice | undefined => {
    const { chosen } = this.state;
    if (chosen) return { signatureId: chosen.signatureId };
    return this.sameAs && { sameSignatureDepositNumber: this.sameAs.depositNumber };
  };

  private async load(): Promise<void> {
    this.setState({ failure: undefined });
    const signatures = await this.getSignatures();
    if (this.isClosed) return;
    this.setState({ signatures, chosen: signatures.length === 1 ? signatures[0] : undefined });
    if (signatures.length === 0) await this.getSourceAccountList();
  }

  private async getSignatures(): Promise<readonly Signature[]> {
    try {
      const { data } = await Apis.account.getCustomerSignatures();
      return data.customerSignatureDtos ?? [];
    } catch (error) {
      this.showFailure(error);
      return [];
    }
  }

  private async getSourceAccountList(): Promise<void> {
    try {
      const { data } = await Apis.account.getSourceAccountList(WHOLE);
      const candidates = (data.deposits ?? []).map(
        (deposit) => DepositUtils.getDepositObjectByDepositNumber(deposit.depositNumber) ?? deposit,
      );
      this.setState({ candidates });
    } catch (error) {
      this.setState({ failure: ExceptionMessageResolver.describe(error) });
    }
  }

  private renderChoice(): ReactNode {
    const { signatures = [], chosen, candidates, failure } = this.state;
    const { selectedSignature, chooseSignatureFromDeposit } = i18n.accountInfoScreen.openDeposit;
    if (failure) return <ErrorMessage message={failure} onTrayAgainPress={() => void this.load()} />;
    if (candidates) {
      return (
        <DepositPicker
          preDefinedDepositList={candidates}
          placeholder={chooseSignatureFromDeposit}
          required
          onSelectItem={(deposit) => (this.sameAs = deposit)}
        />
      );
    }
    if (signatures.length === 0) return <Loader loading />;
    return (
      <>
        {signatures.length > 1 ? (
          <SignatureImagePicker
            signatures={signatures}
            chosen={chosen}
            onSelect={(signature) => this.setState({ chosen: signature })}
          />
        ) : (
          <CustomText>{selectedSignature}</CustomText>
        )}
        {chosen && <SignatureImage signature={chosen} />}
      </>
    );
  }

  override render(): ReactNode {
    return (
      <PanelContainer hasMargin={false} hasShadow>
        <View style={styles.fields}>{this.renderChoice()}</View>
      </PanelContainer>
    );
  }
}

const styles = StyleSheet.create({
  fields: { gap: 10 },
});
