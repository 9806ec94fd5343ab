import { getRenderWindow, getItemOffsets, getVisibleIndexes } from './renderWindow';

/** A hundred items of 100 points, in a list of 400. */
const offsets = getItemOffsets([100, ...Array<undefined>(99).fill(undefined)]);
const createScrollState = (offset: number, isScrolling = false) => ({
  viewport: [offset, offset + 400] as [number, number],
  isScrolling,
  isPage: false,
});

test.each([
  [
    'renders everything nearby while scrolling',
    { first: 0, end: 3 },
    createScrollState(0, true),
    [0, 8],
  ],
  ['adds one more item when idle', { first: 0, end: 8 }, createScrollState(0), [0, 9]],
  ['stops adding items far ahead', { first: 0, end: 28 }, createScrollState(0), [0, 28]],
  [
    'keeps passed items while scrolling',
    { first: 0, end: 40 },
    createScrollState(3200, true),
    [0, 40],
  ],
  ['removes passed items when idle', { first: 0, end: 40 }, createScrollState(3200), [8, 41]],
  [
    'only renders nearby items after a jump',
    { first: 0, end: 28 },
    createScrollState(8000),
    [76, 88],
  ],
  [
    'keeps all items of a page after a jump',
    { first: 0, end: 50 },
    { ...createScrollState(8000, true), isPage: true },
    [0, 88],
  ],
  [
    'keeps items of a page far below',
    { first: 0, end: 50 },
    { ...createScrollState(0), isPage: true },
    [0, 50],
  ],
  [
    'stops adding items of a page far ahead',
    { first: 0, end: 28 },
    { ...createScrollState(0), isPage: true },
    [0, 28],
  ],
])('%s', (_, rendered, scrollState, [first = 0, end = 0]) => {
  const spacers = { above: first * 100, below: 10000 - end * 100 };
  expect(getRenderWindow(offsets, rendered, scrollState)).toEqual({ first, end, ...spacers });
});

test('visibility is measured as a share of the item or of the viewport', () => {
  expect(getVisibleIndexes(offsets, [40, 440], 0.5, false)).toEqual([0, 1, 2, 3]);
  expect(getVisibleIndexes([0, 1000, 1100], [0, 400], 0.5, false)).toEqual([]);
  expect(getVisibleIndexes([0, 1000, 1100], [0, 400], 0.5, true)).toEqual([0]);
  expect(getVisibleIndexes([0, 1000, 1100], [750, 1150], 0.5, true)).toEqual([0, 1]);
});
