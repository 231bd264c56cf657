import { findNativeModule } from './nativeModule';

interface MigrationModule {
  /** On iOS the module also needs the ID that the earlier one-time-password app used for the bank. */
  getData(bankId?: string): Promise<string>;
  isEligibleToMigrate(bankId?: string): Promise<boolean>;
  clear(): Promise<void>;
}

/**
 * Reads what the bank's earlier one-time-password app has left on the phone. The bank's own native module does it,
 * which only builds of the new one-time-password app contain; in other builds this is null.
 */
export const earlierProduct = findNativeModule<MigrationModule>('MigrationModule');
