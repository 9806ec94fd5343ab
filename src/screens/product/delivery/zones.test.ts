import type { ExpressDeliveryArea, ExpressDeliveryAreas } from '#/core/records/location';

import { isPointInFeatures } from './zones';

const square = (from: number, to: number) => [
  [from, from],
  [to, from],
  [to, to],
  [from, to],
];

const areas: ExpressDeliveryAreas = {
  features: [
    {
      // With a hole from 0.2 to 0.4.
      geometry: { type: 'Polygon', coordinates: [square(0, 1), square(0.2, 0.4)] },
      properties: { id: 1, e: 'Dubai', c: 1, r: 0 },
    },
    {
      geometry: { type: 'MultiPolygon', coordinates: [[square(5, 6)], [square(0.5, 2)]] },
      properties: { id: 2 },
    },
    { geometry: { type: 'Point', coordinates: [9, 9] }, properties: { id: 3 } },
  ] as ExpressDeliveryArea[],
};

const zoneAt = (...point: [number | string, number | string]) =>
  isPointInFeatures({ point, featureCollection: areas });

test('a location matches the first area around it, including its holes', () => {
  expect(zoneAt(0.7, 0.7)).toEqual({ inside: true, id: 1, e: 'Dubai', c: 1, r: null });
  expect(zoneAt('0.3', '0.3').id).toBe(1);
  expect(zoneAt(1.5, 1.5)).toEqual({ inside: true, id: 2, e: null, c: null, r: null });
  expect(zoneAt(9, 9)).toEqual({ inside: false, id: null });
});

test('a border belongs to only one of two adjacent areas', () => {
  const first = [zoneAt(0, 0.5), zoneAt(0.5, 0), zoneAt(0, 0)];
  expect(first.map(({ id }) => id)).toEqual([1, 1, 1]);
  const beyond = [zoneAt(1, 0.3), zoneAt(0.3, 1), zoneAt(0, 1)];
  expect(beyond.map(({ inside }) => inside)).toEqual([false, false, false]);
});

test('missing or invalid areas match nothing', () => {
  const damaged = { features: [{}, areas.features?.[0]] } as ExpressDeliveryAreas;
  const nowhere = { inside: false, id: null };
  expect(isPointInFeatures({ point: [0.5, 0.5], featureCollection: damaged })).toEqual(nowhere);
  expect(isPointInFeatures({ point: [0.5, 0.5], featureCollection: {} })).toEqual(nowhere);
  expect(isPointInFeatures({ featureCollection: areas })).toEqual(nowhere);
});
