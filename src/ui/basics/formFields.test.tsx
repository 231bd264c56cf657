import { render } from '@testing-library/react-native';
import type { ViewInstance } from 'react-native';
import { Constants } from '#/theme/Constants';
import {
  FormFrame,
  type FormMember,
  joinButtons,
  Membership,
  pointOutMistake,
  useFormButton,
} from './formFields';

const [FULL, SHORT, EMPTY] = [
  { isEmpty: false, isIncomplete: false },
  { isEmpty: false, isIncomplete: true },
  { isEmpty: true, isIncomplete: true },
];

test.each([
  ['the field that it names rather than an empty one', { Deposit: EMPTY, Amount: FULL }, 'Amount', 'Amount'],
  ['the first incomplete field when it names none', { Amount: FULL, Mobile: EMPTY }, undefined, 'Mobile'],
  [
    'the first incomplete field when the form lacks the named one',
    { Amount: FULL, Mobile: EMPTY },
    'Code',
    'Mobile',
  ],
  ['a field with missing digits before an empty one', { Code: SHORT, Card: EMPTY }, undefined, 'Code'],
  ['a field with missing digits when it names none', { Amount: FULL, Mobile: SHORT }, undefined, 'Mobile'],
  ['no field when it names none and all are complete', { Amount: FULL, Mobile: FULL }, undefined, undefined],
])('an error notice marks %s', async (_, fields, name, expected) => {
  const pointedOut: string[] = [];
  const members = Object.entries(fields).map(([field, state], index): FormMember => ({
    ...state,
    name: field,
    isRequired: true,
    locate: async () => ({ top: 100 * (index + 1), bottom: 100 * (index + 1) + 50 }),
    pointOut: () => void pointedOut.push(field),
  }));
  render(
    <FormFrame>
      {members.map((member) => (
        <Membership key={member.name} of={member} />
      ))}
    </FormFrame>,
  );
  await pointOutMistake(name);
  expect(pointedOut).toEqual(expected ? [expected] : []);
});

test('the fields of a sheet that is closing are never marked, though they are still visible', async () => {
  const pointedOut: string[] = [];
  const field = (name: string): FormMember => ({
    ...EMPTY,
    name,
    isRequired: true,
    locate: async () => ({ top: 100, bottom: 150 }),
    pointOut: () => void pointedOut.push(name),
  });
  let isOver = false;
  render(
    <>
      <FormFrame>
        <Membership of={field('page')} />
      </FormFrame>
      <FormFrame isOver={() => isOver}>
        <Membership of={field('sheet')} />
      </FormFrame>
    </>,
  );
  await pointOutMistake();
  isOver = true;
  await pointOutMistake();
  expect(pointedOut).toEqual(['sheet', 'page']);
});

test.each([
  [
    'below all fields of a short form, also when the last one is wrong',
    [100, 160],
    { top: 100, bottom: 210 },
  ],
  ['right beside the field in a long form', [580, 640, 700], { top: 700, bottom: 750 }],
])('an error notice is placed %s', async (_, tops, expected) => {
  const members = tops.map((top, index): FormMember => ({
    ...(index === tops.length - 1 ? EMPTY : FULL),
    isRequired: true,
    locate: async () => ({ top, bottom: top + 50 }),
    pointOut: () => undefined,
  }));
  render(
    <FormFrame>
      {members.map((member, index) => (
        <Membership key={index} of={member} />
      ))}
    </FormFrame>,
  );
  expect(await pointOutMistake()).toEqual(expected);
});

test('an error notice doesn’t cover the button below its field, unless it would leave the screen', async () => {
  const Button = ({ top }: { readonly top: number }) => {
    const measureInWindow: ViewInstance['measureInWindow'] = (tell) => tell(0, top, 100, 50);
    useFormButton({ current: { measureInWindow } as ViewInstance });
    return null;
  };
  const foot = Constants.screenHeight - 60;
  render(
    <FormFrame>
      <Button top={170} />
      <Button top={foot} />
    </FormFrame>,
  );
  expect(await joinButtons({ top: 100, bottom: 150 })).toEqual({ top: 100, bottom: 220 });
  const last = { top: foot - 70, bottom: foot - 20 };
  expect(await joinButtons(last)).toEqual(last);
});
