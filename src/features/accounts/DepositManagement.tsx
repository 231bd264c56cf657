import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BaseComponent, DepositSlider } from '#/kit/ui';
import { AccountUtils, DepositUtils } from '#/kit/utils';
import { ActionSheet } from './AccountActions';
import { DepositDetails } from './DepositDetails';

/** The customer's deposits, and what he can do with the one in view. */
export class DepositManagement extends BaseComponent {
  readonly _depositSlider = createRef<DepositSlider>();
  private readonly details = createRef<DepositDetails>();

  override componentDidMount(): void {
    AccountUtils.observe(this);
    void AccountUtils.loadMissing();
  }

  override render(): ReactNode {
    const { data, initialized, error, loading } = DepositUtils.getDepositsFromCache();
    // When a customer without deposits loads the list again, he must see the loader.
    const isReady = initialized && (data.length > 0 || !loading);
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <DepositSlider
          ref={this._depositSlider}
          depositList={data}
          loading={!isReady && !error}
          error={Boolean(error)}
          onSnapToItem={(deposit) => this.details.current?.setDepositItem(deposit)}
          loadingColor="light"
          showMoreButton
          refreshFunction={() => void AccountUtils.loadDepositsAndCardsFromServer()}
        />
        {data.length > 0 ? (
          <DepositDetails ref={this.details} getDepositSliderRef={() => this._depositSlider.current} />
        ) : (
          <ActionSheet />
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
