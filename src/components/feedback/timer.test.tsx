import { act, screen } from '@testing-library/react-native';

import { screenReaderEnabled } from '#/platform/motion';

import { renderWithProviders } from '../testing';
import { Timer } from './Timer';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00Z') }));
afterEach(() => jest.useRealTimers());

const getDisplayedUnits = () =>
  screen.queryAllByText(/^\d+[dhms]$/).map(({ children }) => children.join(''));

test.each([
  [1000, ['0h', '0m', '1s']],
  [51 * HOUR, ['2d', '3h', '0m', '0s']],
  [0, []],
  [-5000, []],
  [NaN, []],
])('%d ms before it expires, the timer shows %j', (remainingMs, units) => {
  renderWithProviders(<Timer expiryTimestamp={Date.now() + remainingMs} />);
  expect(getDisplayedUnits()).toEqual(units);
});

test('the timer stays accurate after the app was paused, and disappears when it expires', () => {
  renderWithProviders(<Timer expiryTimestamp="2026-03-01T10:02:00Z" />);
  act(() => void jest.advanceTimersByTime(1000));
  expect(getDisplayedUnits()).toEqual(['0h', '1m', '59s']);
  jest.setSystemTime(Date.now() + MINUTE);
  act(() => void jest.advanceTimersByTime(1000));
  expect(getDisplayedUnits()).toEqual(['0h', '0m', '58s']);
  act(() => void jest.advanceTimersByTime(MINUTE));
  expect(getDisplayedUnits()).toEqual([]);
});

test('with a screen reader, the timer only changes once a minute', () => {
  screenReaderEnabled.set(true);
  renderWithProviders(<Timer expiryTimestamp="2026-03-01T10:01:30Z" />);
  act(() => void jest.advanceTimersByTime(29_000));
  expect(getDisplayedUnits()).toEqual(['0h', '1m', '30s']);
  act(() => void jest.advanceTimersByTime(1000));
  expect(getDisplayedUnits()).toEqual(['0h', '1m', '0s']);
  act(() => void jest.advanceTimersByTime(MINUTE));
  expect(getDisplayedUnits()).toEqual([]);
  act(() => screenReaderEnabled.set(false));
});
