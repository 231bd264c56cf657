import { createContext, type ReactNode, use } from 'react';
import { Sight, useNewSight, useSight } from './Sight';

const CurrentContext = createContext(new Sight(true));

/** False on a tab behind: its screen stays drawn, in the same place as the one that is shown. */
export const useIsCurrent = (): boolean => useSight(use(CurrentContext));

interface CurrentProps {
  readonly isCurrent: boolean;
  readonly children: ReactNode;
}

export const Current = ({ isCurrent, children }: CurrentProps): ReactNode => (
  <CurrentContext value={useNewSight(isCurrent)}>{children}</CurrentContext>
);
