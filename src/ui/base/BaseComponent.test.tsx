import { render } from '@testing-library/react-native';
import { BaseComponent, publish } from './BaseComponent';

test('a component hears its topics and knows that it is open until it goes, whatever its own lifecycle does', () => {
  const log: string[] = [];
  class Listener extends BaseComponent {
    override componentDidMount(): void {
      this.subscribe<string>(['news'], ({ data }) => log.push(`hears ${data}`));
    }
    override componentWillUnmount(): void {
      log.push('goes');
    }
    tell = () => log.push(this.isClosed ? 'is closed' : 'is open');
    override render = () => null;
  }
  let listener: Listener | null = null;
  const { unmount } = render(<Listener ref={(one) => void (listener = one ?? listener)} />);
  const tell = () => listener?.tell();
  publish(['news'], 'the first');
  tell();
  unmount();
  publish(['news'], 'the second');
  tell();
  expect(log).toEqual(['hears the first', 'is open', 'goes', 'is closed']);
});
