import { buildConfig } from './buildConfig';

/** Also on the page of a demo bank, which is built like a release. */
export const isDevelopment = __DEV__ || buildConfig.DEVELOPMENT === 'true';
