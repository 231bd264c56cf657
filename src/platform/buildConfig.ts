import Constants from 'expo-constants';
import type { BuildConfig } from './buildConfigTypes';

export const buildConfig: BuildConfig = (Constants.expoConfig?.extra?.buildConfig ?? {}) as BuildConfig;
export type { BuildConfig };
