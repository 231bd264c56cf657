import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { credentials } from '#/platform/credentials';
import { SettingsAndConfigurations } from './SettingsAndConfigurations';

jest.mock('#/platform/credentials');

test('if a fingerprint was added on the phone after the login, the settings offer the biometric login', async () => {
  const sensor = jest.mocked(credentials.getSensorKind).mockResolvedValue(null);
  const page = createRef<SettingsAndConfigurations>();
  render(<SettingsAndConfigurations ref={page} />);
  await act(async () => undefined);
  expect(screen.queryByText('Fingerprint')).toBeNull();
  sensor.mockResolvedValue('fingerprint');
  await act(async () => page.current?.onShow());
  screen.getByText('Fingerprint');
});
