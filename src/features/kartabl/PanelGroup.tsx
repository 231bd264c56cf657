import type { ReactNode } from 'react';
import { PanelContainer } from '#/kit/ui';
import { SectionHeader } from '#/ui/lists/SectionHeader';

interface Props {
  readonly title: string;
  /** The children are rows with their own vertical padding, so the panel adds none. */
  readonly hasRows?: boolean;
  readonly children: ReactNode;
}

/** A panel with a heading above it. */
export const PanelGroup = ({ title, hasRows, children }: Props): ReactNode => (
  <>
    <SectionHeader title={title} />
    <PanelContainer hasShadow paddingVertical={hasRows ? 0 : undefined}>
      {children}
    </PanelContainer>
  </>
);
