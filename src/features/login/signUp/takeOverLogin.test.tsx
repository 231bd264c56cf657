import { render, screen, waitFor } from '@testing-library/react-native';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { storage } from '#/platform/storage';
import { takePhone } from '#/utils/customer/phoneOwner';
import { TopActions } from '../../start/TopActions';
import { keepAsOwner } from './takeOverLogin';

jest.mock('#/platform/credentials');
jest.mock('#/platform/secureStore');
jest.spyOn(GeneralUtils, 'appIsMobileBank').mockReturnValue(true);

test('when somebody else signs up on this phone, the bell for the previous owner’s messages disappears', async () => {
  const hasBell = () => screen.queryByLabelText('Messages') !== null;
  await takePhone({ cif: '7', nationalCode: '1234567891' });
  await storage.set('push_permission', 'true');
  render(<TopActions />);
  await waitFor(() => expect(hasBell()).toBe(true));
  await keepAsOwner({ cif: '8', nationalCode: '0084575948' }, { username: 'omid', password: 'his' });
  await waitFor(() => expect(hasBell()).toBe(false), { timeout: 5000 });
});
