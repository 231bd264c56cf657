import { findNativeModule } from './nativeModule';

interface MigrationModule {
  /** iOS also wants the earlier product's name of the bank. */
  getData(bankId?: string): Promise<string>;
  isEligibleToMigrate(bankId?: string): Promise<boolean>;
  clear(): Promise<void>;
}

/**
 * What the earlier one-time-password product left on the phone, read by the bank's own module. The module is
 * only in builds of the one-time-password app; elsewhere this is null.
 */
export const earlierProduct = findNativeModule<MigrationModule>('MigrationModule');
