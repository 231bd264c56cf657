import type { ReactNode } from 'react';
import { PanelContainer } from '#/kit/ui';
import { ActionItem, type ActionListItem } from '#/ui/sheets/ActionItem';

/** A panel with rows that belong together; nothing is drawn without rows. */
export function SettingPanel({ items }: { readonly items: readonly ActionListItem[] }): ReactNode {
  if (!items.length) return null;
  return (
    <PanelContainer hasShadow paddingHorizontal={5} paddingVertical={5}>
      {items.map((item, index) => (
        <ActionItem key={item.text} item={item} useArrow={false} isLast={index === items.length - 1} />
      ))}
    </PanelContainer>
  );
}
