import { act, fireEvent, screen } from '@testing-library/react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { pressBack } from '#/platform/navigation/backButton';
import { showPhone, standStill } from '#/testing/showPhone';
import { AssistantUtils } from './AssistantUtils';
import { SpeechWatch } from './SpeechWatch';

const LOUD = 80;
const QUIET = 30;

test.each([
  ['nobody speaks', 0, 21, 'silent'],
  ['a cough is no command', 10, 21, 'silent'],
  ['the shortest command', 11, 26, 'spoken'],
  ['pauses are forgiven to who has spoken for long', 15, 26, 'spoken'],
  ['an even count of loud moments', 16, 21, 'spoken'],
] as const)('%s', (_, loud, quiet, outcome) => {
  const watch = new SpeechWatch();
  for (let moment = 0; moment < loud; moment++) expect(watch.hear(LOUD)).toBeUndefined();
  for (let moment = 1; moment < quiet; moment++) expect(watch.hear(QUIET)).toBeUndefined();
  expect(watch.hear(QUIET)).toBe(outcome);
});

const command = jest.spyOn(Services, 'assistantGenerateCommand');
const navigateTo = jest.fn();
const maryam = { commandParameterType: 'CARD', value: '6219861012345678', title: 'Maryam', similarity: 1 };

async function say(answer: object): Promise<void> {
  command.mockResolvedValue({ data: answer, status: 200, headers: {} } as never);
  // The assistant's sheet has the same label as its text field, which comes last.
  fireEvent.changeText(screen.getAllByLabelText(i18n.assistant.welcomeMsg).at(-1)!, 'something');
  await act(async () => fireEvent.press(screen.getByText(i18n.general.confirm)));
}

test('if the assistant finds a single destination for a transfer, it is chosen automatically, but not after the sheet was closed', async () => {
  jest.useFakeTimers();
  await showPhone();
  System.getInstance().screenScope = { navigateTo } as never;
  const open = async () => {
    await act(async () => void AssistantUtils.show('CHAT_ASSISTANT'));
    await standStill();
  };
  await open();
  await say({ commandType: 'TRANSFER', destinations: [maryam] });
  screen.getByText(i18n.assistant.error.amountNotDetect);
  screen.getByDisplayValue('something');
  const transfer = { commandType: 'TRANSFER', amount: 500, destinations: [maryam] };
  await say(transfer);
  await standStill(3000);
  await act(async () => void pressBack());
  await standStill(5000);
  expect(navigateTo).not.toHaveBeenCalled();

  await open();
  await say(transfer);
  await standStill(6000);
  expect(navigateTo).toHaveBeenCalledTimes(1);
  expect(navigateTo.mock.calls[0]).toMatchObject([
    { passProps: { amount: '500', destination: { type: 'CARD', value: maryam.value }, isConfirmed: true } },
  ]);
});
