import { beforeLoading } from './beforeLoading';

export const { crashReporter } = beforeLoading;
