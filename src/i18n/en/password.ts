export const password = {
  passwordStrength: 'Password strength',
  weak: 'Weak',
  moderate: 'Moderate',
  strong: 'Strong',
};
