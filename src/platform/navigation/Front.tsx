import { createContext, type ReactNode, use } from 'react';
import { Sight, useNewSight, useSight } from './Sight';

const FrontContext = createContext(new Sight(true));

/** Whether a page or a sheet stands before the customer, covered by nothing. */
export const useIsInFront = (): boolean => useSight(use(FrontContext));

interface FrontProps {
  readonly isInFront: boolean;
  readonly children: ReactNode;
}

/** In front as long as what it stands in is so too. */
export const Front = ({ isInFront, children }: FrontProps): ReactNode => (
  <FrontContext value={useNewSight(isInFront, use(FrontContext))}>{children}</FrontContext>
);
