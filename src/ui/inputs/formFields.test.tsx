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
  [
    'the field that the notice names before an empty one',
    { Deposit: EMPTY, Amount: FULL },
    'Amount',
    'Amount',
  ],
  ['the first that lacks something when it names none', { Amount: FULL, Mobile: EMPTY }, undefined, 'Mobile'],
  ['the same when it names what is not there', { Amount: FULL, Mobile: EMPTY }, 'Code', 'Mobile'],
  ['a short field before an empty one', { Code: SHORT, Card: EMPTY }, undefined, 'Code'],
  ['the short field when the notice names none', { Amount: FULL, Mobile: SHORT }, undefined, 'Mobile'],
  ['none when the notice names none and all are full', { Amount: FULL, Mobile: FULL }, undefined, undefined],
])('a mistake points out %s', async (_, fields, name, expected) => {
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

test('a sheet that slides away has no say in it, though its fields are still in sight', async () => {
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
  ['beside the field in a long form', [580, 640, 700], { top: 700, bottom: 750 }],
])('a notice finds its place %s', async (_, tops, expected) => {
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

test('a notice leaves the button below its field free, but stays on the screen', async () => {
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
