import { findNativeModule } from './nativeModule';

interface MigrationModule {
  getData(): Promise<string>;
  isEligibleToMigrate(): Promise<boolean>;
  clear(): Promise<void>;
}

/**
 * What the earlier one-time-password product left on the phone, read by the bank's own module. The module is
 * only in builds of the one-time-password app; elsewhere this is null.
 */
export const earlierProduct = findNativeModule<MigrationModule>('MigrationModule');
