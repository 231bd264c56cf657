import type { password as english } from '../en/password';

export const password: typeof english = {
  passwordStrength: 'قدرت رمز عبور',
  weak: 'ضعیف',
  moderate: 'متوسط',
  strong: 'قوی',
};
