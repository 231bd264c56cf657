import type { ReactNode } from 'react';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { Icon } from './Icon';

interface Props {
  readonly size: number;
  readonly color: string;
}

/** Says that a press leads on, whichever way the customer reads. */
export const ForwardIcon = (props: Props): ReactNode => (
  <Icon icon={GeneralUtils.isRtl() ? Icons.left : Icons.right} resizable={false} {...props} />
);
