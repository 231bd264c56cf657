import type { ComponentType, ReactNode } from 'react';

interface SheetHostProps {
  readonly Content: ComponentType<object>;
  readonly componentId: string;
}

/** The overlay component that renders the content of every sheet opened by `openSheet`. */
export const SheetHost = ({ Content, componentId: _, ...props }: SheetHostProps): ReactNode => (
  <Content {...props} />
);
