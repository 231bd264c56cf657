import type { Operation } from '../operation';
import { accountOperations } from './account';
import { cardOperations } from './cards';
import { depositOperations } from './deposits';
import { loginOperations } from './login';
import { signingOperations } from './signing';
import { startOperations } from './start';

export const operations: readonly Operation[] = [
  ...startOperations,
  ...loginOperations,
  ...signingOperations,
  ...accountOperations,
  ...depositOperations,
  ...cardOperations,
];
