import { findNativeModule } from './nativeModule';

interface MigrationModule {
  /** On iOS the module also needs the ID that the earlier product used for the bank. */
  getData(bankId?: string): Promise<string>;
  isEligibleToMigrate(bankId?: string): Promise<boolean>;
  clear(): Promise<void>;
}

/**
 * Reads what the earlier one-time-password product has left on the phone. The bank's own module does it, which only
 * builds of the one-time-password app contain; in others this is null.
 */
export const earlierProduct = findNativeModule<MigrationModule>('MigrationModule');
