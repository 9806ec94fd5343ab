import { getCarpetArea } from './carpet/carpetSize';
import {
  getBoxesPrice,
  getCoveredArea,
  surfaceFromArea,
  surfaceFromBoxes,
  type Tile,
} from './tiles/boxes';
import { sanitizeDecimal } from './parseNumber';

test.each([
  ['150', '150'],
  ['2,5', '2.5'],
  ['2٫5', '2.5'],
  ['', ''],
  ['1.2.3', undefined],
  ['-4', undefined],
  ['4 m', undefined],
])('the input "%s" is parsed as %p', (text, measure) =>
  expect(sanitizeDecimal(text)).toBe(measure),
);

test.each([
  ['10', '3', 30, 32],
  ['1', '1', 1, 2],
  ['20', '1', 20, 21],
  ['21', '1', 21, 23],
  ['20', '7', 140, 147],
  ['', '3', 0, 0],
  ['.', '3', 0, 0],
])(
  'the area of a carpet of %s × %s metres includes the wastage',
  (width, length, measured, total) => {
    expect(getCarpetArea({ width, length })).toMatchObject({ measured, total });
  },
);

const tile = (packSize: number) =>
  ({
    packSize,
    selectedPrice: { specialPrice: 50 },
    defaultPrice: { specialPrice: 60 },
  }) as Tile;

test.each([
  ['10', 1.44, '7', 10.08, 504],
  // Slightly more than three boxes in floating point.
  ['4.32', 1.44, '3', 4.32, 216],
  ['', 1.44, '0', 0, 0],
  ['10', 0, '0', 0, 0],
])('%s m² of tiles are sold and priced in whole boxes', (area, packSize, boxes, covered, now) => {
  const surface = surfaceFromArea(area, tile(packSize));
  expect(surface.boxes).toBe(boxes);
  expect(getCoveredArea(tile(packSize), surface)).toBe(covered);
  expect(getBoxesPrice(tile(packSize), surface).now).toBe(now);
});

test('the area follows from the number of boxes', () => {
  expect(surfaceFromBoxes('3', tile(1.44)).area).toBe('4.32');
  expect(surfaceFromBoxes('', tile(1.44)).area).toBe('0.00');
});
