import { getPointsEarned } from './pointsEarned';

const programme = {
  isEnable: true,
  tovraplatinum: { pointEarningRatio: 0.07 },
  goldplus: { pointEarningRatio: 0.05 },
  silver: { pointEarningRatio: 0 },
};

test.each([
  ['a tier whose name has a space', 250, programme, 'Gold Plus', 12.5],
  ['no tier', 250, programme, undefined, 17.5],
  ['a tier that has no ratio', 250, programme, 'Silver', 17.5],
  ['a result with a floating-point error', 149, programme, null, 10.43],
  ['an amount of 0', 0, programme, null, 0],
  ['an invalid amount', Number.NaN, programme, null, 0],
  ['no programme in the country', 250, undefined, null, 0],
  ['a disabled programme', 250, { ...programme, isEnable: false }, null, 0],
  ['no ratio at all', 250, { isEnable: true }, null, 0],
])('points earned with %s', (_case, amount, tiers, tier, points) => {
  expect(getPointsEarned(amount, tiers, tier)).toBe(points);
});
