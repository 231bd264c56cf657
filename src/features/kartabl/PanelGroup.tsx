import type { ReactNode } from 'react';
import { PanelContainer } from '#/kit/ui';
import { SectionHeader } from '#/ui/lists/SectionHeader';

interface Props {
  readonly title: string;
  /** Rows with lines between them bring their own distances. */
  readonly hasRows?: boolean;
  readonly children: ReactNode;
}

/** A panel under its heading. */
export const PanelGroup = ({ title, hasRows, children }: Props): ReactNode => (
  <>
    <SectionHeader title={title} />
    <PanelContainer hasShadow paddingVertical={hasRows ? 0 : undefined}>
      {children}
    </PanelContainer>
  </>
);
