import type { ReactElement, ReactNode } from 'react';
import { SwipeableFlatList } from '#/kit/ui';
import type { BankInfoEntry } from '#/models/Contact';
import { uniqueKeys } from '#/ui/lists/toEntries';
import { INFO_RADIUS, InfoItemRow } from './InfoItemRow';

interface Props {
  readonly infoList: readonly BankInfoEntry[];
  /** Scrolls with the numbers. */
  readonly header: ReactElement;
  /** Buttons beside a number, as wide together as it slides. */
  readonly renderActions: (entry: BankInfoEntry) => ReactNode;
  readonly actionsWidth: number;
  readonly onCopy?: (entry: BankInfoEntry) => void;
}

const keyOf = ({ contactInfoType, value, title }: BankInfoEntry): string =>
  `${contactInfoType} ${value} ${title}`;

/** A person's numbers, which slide aside from what can be done with them. */
export function InfoList({ infoList, header, renderActions, actionsWidth, onCopy }: Props): ReactNode {
  const keys = uniqueKeys(infoList, keyOf);
  return (
    <SwipeableFlatList
      data={infoList}
      keyExtractor={(_, index) => keys[index] ?? ''}
      ListHeaderComponent={header}
      maxSwipeDistance={actionsWidth}
      bounceFirstRowOnMount
      cornerRadius={INFO_RADIUS}
      renderItem={({ item }) => <InfoItemRow entry={item} onCopy={onCopy} />}
      renderQuickActions={({ item }) => renderActions(item)}
    />
  );
}
