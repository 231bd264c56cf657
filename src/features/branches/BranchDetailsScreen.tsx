import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, ScreenView } from '#/kit/ui';
import type { ListedBranch } from '#/network/services/everydayServices';
import { RowDetailItemComponent, RowsPanel } from '#/ui/lists/RowDetailItemComponent';

interface Props {
  readonly branchItem: ListedBranch;
}

/** Shows a branch's address and telephone numbers. */
export class BranchDetailsScreen extends BaseScreen<Props> {
  override render(): ReactNode {
    const { code, phoneNumber, fax, cityName, address } = this.props.branchItem;
    const texts = i18n.branch;
    const place = address && [cityName, address].filter(Boolean).join(' - ');
    const rows = [
      [texts.code, code],
      [texts.phoneNumber, phoneNumber],
      [texts.fax, fax],
      [texts.address, place],
    ] as const;
    return (
      <ScreenView paddingHorizontal={0}>
        <ScrollView contentContainerStyle={styles.content}>
          <RowsPanel hasMargin={false}>
            {rows.map(([title, text]) => (
              <RowDetailItemComponent key={title} title={title} text={text || '-'} />
            ))}
          </RowsPanel>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: { padding: 15 } });
