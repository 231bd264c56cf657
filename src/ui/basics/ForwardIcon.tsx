import type { ReactNode } from 'react';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { Icon } from './Icon';

interface Props {
  readonly size: number;
  readonly color: string;
}

/** An arrow that points forwards in the reading direction: a press opens something. */
export const ForwardIcon = (props: Props): ReactNode => (
  <Icon icon={GeneralUtils.isRtl() ? Icons.left : Icons.right} resizable={false} {...props} />
);
