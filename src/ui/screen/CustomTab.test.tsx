import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { CustomTab } from './CustomTab';
import { CustomText } from '../basics/CustomText';

const Page = ({ text }: { title: string; text: string }) => <CustomText>{text}</CustomText>;

test('the page changes by a tap on the switch and by `goToPage`, also while the switch is hidden', () => {
  const tab = createRef<CustomTab>();
  const onTabPress = jest.fn();
  render(
    <CustomTab ref={tab} onTabPress={onTabPress}>
      <Page title="Cards" text="all cards" />
      <Page title="" text="left out" />
      <Page title="Deposits" text="all deposits" />
    </CustomTab>,
  );
  expect(screen.getByText('all cards')).toBeTruthy();
  expect(screen.queryByText('all deposits')).toBeNull();
  fireEvent.press(screen.getByText('Deposits'));
  expect(screen.getByText('all deposits')).toBeTruthy();
  expect(onTabPress).toHaveBeenLastCalledWith(1);

  act(() => tab.current?.setTabHeaderVisibility(false));
  act(() => tab.current?.goToPage(0));
  expect(screen.getByText('all cards')).toBeTruthy();
  expect(screen.queryByText('Cards')).toBeNull();
  expect(screen.queryByText('left out', { includeHiddenElements: true })).toBeNull();
});
