import { getRenderedPositions, getNearestPosition, getSnapPosition } from './places';

const resting = { from: 0, to: 0, isMoving: false };

test.each([
  ['the first of three', { ...resting, count: 3, loop: false }, [0, 1]],
  ['the first of three on a loop', { ...resting, count: 3, loop: true }, [2, 0, 1]],
  ['the first of two on a loop', { ...resting, count: 2, loop: true }, [1, 0, 1]],
  ['the only one on a loop', { ...resting, count: 1, loop: true }, [0]],
  [
    'on the way from the last to the first',
    { from: 2, to: 3, isMoving: true, count: 3, loop: true },
    [1, 2, 0, 1],
  ],
  ['none', { ...resting, count: 0, loop: true }, []],
])('slides drawn: %s', (_case, way, slides) => {
  expect(getRenderedPositions(way).map(({ index }) => index)).toEqual(slides);
});

test.each([
  ['a short drag goes back', 4, 4.4, 0, 4],
  ['a long drag goes on', 4, 4.6, 0, 5],
  ['a flick goes on', 4, 4.1, 0.003, 5],
  ['a flick back stays', 4, 4.6, -0.003, 4],
  ['no drag skips a slide', 4, 5.8, 0.003, 5],
])('%s', (_case, last, now, speed, place) => expect(getSnapPosition(last, now, speed)).toBe(place));

test('a slide of a loop is reached by the shorter way', () => {
  expect(getNearestPosition(0, 4, 5)).toBe(5);
  expect(getNearestPosition(3, 5, 5)).toBe(3);
});
