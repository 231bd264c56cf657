import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import type { MapViewProps } from '#/platform/map/mapTypes';
import { getPosition } from '#/platform/position';
import { MapScreen } from './MapScreen';
import { branchPlaces } from './PlaceList';

const mockMoveTo = jest.fn();
let mockMap: MapViewProps;
jest.mock('#/platform/map/MapView', () => ({
  MapView: (props: MapViewProps) => {
    mockMap = props;
    Object.assign(props.ref as object, { current: { moveTo: mockMoveTo } });
    return null;
  },
}));
jest.mock('#/platform/position', () => ({ getPosition: jest.fn(), PositionDenied: class {} }));

const HERE = { latitude: 35.7, longitude: 51.4 };
const TABRIZ = { latitude: 38.1, longitude: 46.3 };

test.each([
  ['leaves whoever reads about a branch there', false],
  ['leads him away when he has asked for it meanwhile', true],
])('a position that is found late %s', async (_, isWanted) => {
  jest.useFakeTimers();
  mockMoveTo.mockClear();
  let find = (_position: typeof HERE & { isExact: boolean }): void => undefined;
  jest.mocked(getPosition).mockReturnValue(new Promise((resolve) => (find = resolve)));
  jest.spyOn(branchPlaces, 'load').mockResolvedValue([{ latlng: TABRIZ, name: 'Tabriz' }]);
  render(<MapScreen />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  act(() => mockMap.onMarkerPress('0'));
  if (isWanted) fireEvent.press(screen.getByRole('button', { name: i18n.map.currentLocation }));
  find({ ...HERE, isExact: true });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(mockMoveTo.mock.calls.map(([place]) => place.latitude)).toEqual(
    [TABRIZ, ...(isWanted ? [HERE] : [])].map(({ latitude }) => latitude),
  );
  jest.useRealTimers();
});
