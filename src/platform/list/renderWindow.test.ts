import { getRenderWindow, getItemOffsets, getVisibleIndexes } from './renderWindow';

/** A hundred items of 100 points, in a list of 400. */
const starts = getItemOffsets([100, ...Array<undefined>(99).fill(undefined)]);
const scene = (from: number, isMoving = false) => ({
  viewport: [from, from + 400] as [number, number],
  isMoving,
  isPage: false,
});

test.each([
  ['what is near comes at once', { first: 0, end: 3 }, scene(0, true), [0, 8]],
  ['more comes one by one at rest', { first: 0, end: 8 }, scene(0), [0, 9]],
  ['and no more than some lengths ahead', { first: 0, end: 28 }, scene(0), [0, 28]],
  ['what was passed stays while it moves', { first: 0, end: 40 }, scene(3200, true), [0, 40]],
  ['and goes at rest', { first: 0, end: 40 }, scene(3200), [8, 41]],
  ['after a leap there is only what is near', { first: 0, end: 28 }, scene(8000), [76, 88]],
  ['a page keeps all', { first: 0, end: 50 }, { ...scene(8000, true), isPage: true }, [0, 88]],
  ['also when it is left behind', { first: 0, end: 50 }, { ...scene(0), isPage: true }, [0, 50]],
  ['and draws no further ahead', { first: 0, end: 28 }, { ...scene(0), isPage: true }, [0, 28]],
])('%s', (_, drawn, seen, [first = 0, end = 0]) => {
  const room = { above: first * 100, below: 10000 - end * 100 };
  expect(getRenderWindow(starts, drawn, seen)).toEqual({ first, end, ...room });
});

test('an item is in view by its share, or by its share of the list', () => {
  expect(getVisibleIndexes(starts, [40, 440], 0.5, false)).toEqual([0, 1, 2, 3]);
  expect(getVisibleIndexes([0, 1000, 1100], [0, 400], 0.5, false)).toEqual([]);
  expect(getVisibleIndexes([0, 1000, 1100], [0, 400], 0.5, true)).toEqual([0]);
  expect(getVisibleIndexes([0, 1000, 1100], [750, 1150], 0.5, true)).toEqual([0, 1]);
});
