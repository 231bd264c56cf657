import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseComponent, CustomText, PanelContainer } from '#/kit/ui';
import { ClipboardUtils, SessionManager, StringUtils } from '#/kit/utils';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import type { DestinationOwnerInfo } from '#/network/services/customerServices';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import type { ScannedDestination } from '#/ui/destinations/ViewUtils';
import { FieldButton } from '#/ui/inputs/FieldButton';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { AccountKind } from '#/utils/transfer/transferKinds';
import { wholeNumberOf } from '../describeAccount';
import { Contacts } from './Contacts';
import { DestinationInput } from './DestinationInput';

interface Props {
  /** The label of the tab. */
  readonly title: string;
  readonly destinationType: AccountKind;
  readonly list?: readonly TransferDestinationItem[];
  /** Loads the list again. Only given if it couldn't be loaded. */
  readonly onRetry?: () => void;
  /** The search text; `undefined` if no search is open. During a search only the list is shown. */
  readonly searchText?: string;
  /** @param info what the bank has said about the owner, if it has answered yet. */
  readonly onContinuePress: (type: AccountKind, destination: string, info?: DestinationOwnerInfo) => void;
  readonly onQrScannerScanned: (result: ScannedDestination) => boolean;
  /** Opens the sorting of the list. Absent for lists whose order isn't saved. */
  readonly onPressSortBtn?: () => void;
  readonly onPressSearchBtn: () => void;
}

/** A tab for one kind of destination, which the customer types or chooses from a list. */
export class DestinationTab extends BaseComponent<Props> {
  readonly input = createRef<DestinationInput>();

  /** Fills in a copied number, but only if the field is empty. */
  fillFromClipboard = async (): Promise<void> => {
    const { destinationType } = this.props;
    if (destinationType === 'DEPOSIT' || !this.input.current?.isEmpty()) return;
    const isCard = destinationType === 'CARD';
    const copied = await (
      isCard ? ClipboardUtils.getCardFromClipboard : ClipboardUtils.getIbanFromClipboard
    )();
    if (copied && this.input.current?.isEmpty()) this.input.current.setDestination(copied);
  };

  /** Continues with the typed number. */
  goOn = (): void => {
    const { current: input } = this.input;
    if (!input?.isValid()) return;
    this.props.onContinuePress(this.props.destinationType, input.getDestination(), input.getOwnerInfo());
  };

  private renderToolbar(): ReactNode {
    const { destinationType, onPressSearchBtn, onPressSortBtn } = this.props;
    const { card, deposit, iban, listDestinationTypes } = i18n.transfer;
    const { search, sort } = Icons.generalMedium;
    const name = { CARD: card, DEPOSIT: deposit, IBAN: iban }[destinationType];
    return (
      <View style={styles.toolbar}>
        <CustomText kind="note" fontWeight="bold" style={styles.title}>
          {StringUtils.replacePlaceholders(listDestinationTypes, name)}
        </CustomText>
        <FieldButton icon={search} accessibilityLabel={i18n.general.search} onPress={onPressSearchBtn} />
        {onPressSortBtn && (
          <FieldButton icon={sort} accessibilityLabel={i18n.general.sort} onPress={onPressSortBtn} />
        )}
      </View>
    );
  }

  private renderInput(): ReactNode {
    const { destinationType, searchText, onQrScannerScanned } = this.props;
    return (
      <View style={searchText !== undefined && fixed.hidden}>
        <PanelContainer hasShadow style={fixed.panel}>
          <DestinationInput
            ref={this.input}
            destinationType={destinationType}
            onQrScannerScanned={onQrScannerScanned}
          />
        </PanelContainer>
      </View>
    );
  }

  override render(): ReactNode {
    const { destinationType, list = [], searchText, onContinuePress } = this.props;
    if (!SessionManager.isLogin()) {
      return (
        <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          {this.renderInput()}
        </ScrollView>
      );
    }
    const isSearching = searchText !== undefined;
    return (
      <Contacts
        list={this.props.list}
        onRetry={this.props.onRetry}
        searchText={searchText}
        onContactItemPress={({ value }) =>
          onContinuePress(destinationType, wholeNumberOf(destinationType, value))
        }
        header={this.renderInput()}
        toolbar={
          isSearching ? (
            <View style={fixed.belowSearch} />
          ) : list.length > 1 ? (
            this.renderToolbar()
          ) : undefined
        }
      />
    );
  }
}

const fixed = StyleSheet.create({
  hidden: { display: 'none' },
  // Space for the search field, which is higher than the top bar that it covers.
  belowSearch: { height: 25 },
  panel: { marginTop: 15 },
});

const styles = themedStyles(() => ({
  toolbar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    backgroundColor: Colors.screenBackgroundColor,
  },
  title: { flex: 1 },
}));
