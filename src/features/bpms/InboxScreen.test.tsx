import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { InboxScreen } from './InboxScreen';

const navigateTo = jest.spyOn(BaseScreen.prototype, 'navigateTo').mockImplementation();

const answer = (data: unknown) => ({ data, status: 200, headers: {} }) as never;

test.each([
  ['opens with the ID from its row', false],
  ['opens nothing if the customer has left the inbox', true],
])('a step in the inbox %s', async (_, isLeft) => {
  navigateTo.mockClear();
  const userTasks = [{ id: '7', title: 'Sign', processDefinition: { title: 'Loan' } }];
  jest.spyOn(Services, 'userTasksAfterLogin').mockResolvedValue(answer({ userTasks }));
  let describe = (_task: never): void => undefined;
  jest
    .spyOn(Services, 'processTaskParametersAfterLogin')
    .mockReturnValue(new Promise((resolve) => (describe = resolve)));
  const inbox = createRef<InboxScreen>();
  render(<InboxScreen ref={inbox} />);
  inbox.current?.overrideCurrentScope();
  fireEvent.press(await screen.findByText('Sign'));
  if (isLeft) new BaseScreen({}).overrideCurrentScope();
  await act(async () => describe(answer({ id: 'another', type: 'INPUT' })));
  expect(navigateTo.mock.calls.map(([{ passProps }]) => passProps)).toEqual(
    isLeft ? [] : [{ isTask: true, processStartTaskParameters: { id: '7', type: 'INPUT' } }],
  );
  // The loader must disappear even if no form has opened.
  expect(screen.queryByLabelText(i18n.general.pleaseWait)).toBeNull();
});

test('when the bank refuses a step that was done elsewhere, it disappears from the inbox', async () => {
  const list = jest.spyOn(Services, 'userTasksAfterLogin');
  list.mockResolvedValueOnce(answer({ userTasks: [{ id: '7', title: 'Sign' }] }));
  list.mockResolvedValueOnce(answer({ userTasks: [] }));
  const refusal = new ServiceCallError({ data: { error: { key: 'process_action_error' } }, status: 400 });
  jest.spyOn(Services, 'processTaskParametersAfterLogin').mockRejectedValue(refusal);
  render(<InboxScreen />);
  const row = await screen.findByText('Sign');
  await act(async () => fireEvent.press(row));
  expect(screen.queryByText('Sign')).toBeNull();
});
