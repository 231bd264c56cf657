import { render, screen } from '@testing-library/react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { OtpTypeScreen } from './OtpTypeScreen';

test.each([
  ['those that the bank names', ['CARD_SECOND_PASSWORD'], 1],
  ['those for customers if the bank names none', [], 4],
])('the kinds of one-time passwords to choose from are %s', (_, availableOtpTypes, count) => {
  System.getInstance().mivoServerConfigs.availableOtpTypes = availableOtpTypes;
  render(<OtpTypeScreen />);
  expect(screen.getAllByText(new RegExp(Object.values(i18n.otp.types).join('|')))).toHaveLength(count);
});
