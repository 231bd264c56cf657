import type { ReactElement, ReactNode } from 'react';
import { SwipeableFlatList } from '#/kit/ui';
import type { BankInfoEntry } from '#/models/Contact';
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

/** Somebody may have kept a number twice. */
function keysOf(infos: readonly BankInfoEntry[]): readonly string[] {
  const counts = new Map<string, number>();
  return infos.map(({ contactInfoType, value, title }) => {
    const key = `${contactInfoType} ${value} ${title}`;
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    return `${key} ${count}`;
  });
}

/** A person's numbers, which slide aside from what can be done with them. */
export function InfoList({ infoList, header, renderActions, actionsWidth, onCopy }: Props): ReactNode {
  const keys = keysOf(infoList);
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
