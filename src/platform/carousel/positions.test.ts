import { getRenderedPositions, getNearestPosition, getSnapPosition } from './positions';

const idle = { from: 0, to: 0, isMoving: false };

test.each([
  ['at the first of three', { ...idle, count: 3, loop: false }, [0, 1]],
  ['at the first of three in a loop', { ...idle, count: 3, loop: true }, [2, 0, 1]],
  ['at the first of two in a loop', { ...idle, count: 2, loop: true }, [1, 0, 1]],
  ['with a single slide in a loop', { ...idle, count: 1, loop: true }, [0]],
  [
    'while moving from the last to the first',
    { from: 2, to: 3, isMoving: true, count: 3, loop: true },
    [1, 2, 0, 1],
  ],
  ['without slides', { ...idle, count: 0, loop: true }, []],
])('renders the current slide and its neighbours: %s', (_case, state, slides) => {
  expect(getRenderedPositions(state).map(({ index }) => index)).toEqual(slides);
});

test.each([
  ['a short drag returns to the current slide', 4, 4.4, 0, 4],
  ['a long drag moves to the next slide', 4, 4.6, 0, 5],
  ['a flick moves to the next slide', 4, 4.1, 0.003, 5],
  ['a flick back returns to the current slide', 4, 4.6, -0.003, 4],
  ['a drag never skips a slide', 4, 5.8, 0.003, 5],
])('%s', (_case, last, current, speed, position) =>
  expect(getSnapPosition(last, current, speed)).toBe(position),
);

test('a loop takes the shorter way to a slide', () => {
  expect(getNearestPosition(0, 4, 5)).toBe(5);
  expect(getNearestPosition(3, 5, 5)).toBe(3);
});
