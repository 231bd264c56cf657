import { createContext, type ReactNode, use } from 'react';

/** Whether a page or a sheet stands before the customer, covered by nothing. */
export const FrontContext = createContext(true);

interface FrontProps {
  readonly isInFront: boolean;
  readonly children: ReactNode;
}

/** In front as long as what it stands in is so too. */
export const Front = ({ isInFront, children }: FrontProps): ReactNode => (
  <FrontContext value={use(FrontContext) && isInFront}>{children}</FrontContext>
);
