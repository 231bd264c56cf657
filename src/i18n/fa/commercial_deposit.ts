import type { commercial_deposit as english } from '../en/commercial_deposit';

export const commercial_deposit: typeof english = 'تجاری';
