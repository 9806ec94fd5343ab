import { getPointsEarned } from './pointsEarned';

const programme = {
  isEnable: true,
  tovraplatinum: { pointEarningRatio: 0.07 },
  goldplus: { pointEarningRatio: 0.05 },
  silver: { pointEarningRatio: 0 },
};

test.each([
  ['a tier by its whole name', 250, programme, 'Gold Plus', 12.5],
  ['no tier', 250, programme, undefined, 17.5],
  ['a tier that has no ratio', 250, programme, 'Silver', 17.5],
  ['a figure that binary numbers cannot hold', 149, programme, null, 10.43],
  ['nothing to pay', 0, programme, null, 0],
  ['no price', Number.NaN, programme, null, 0],
  ['no programme in the country', 250, undefined, null, 0],
  ['a programme that is switched off', 250, { ...programme, isEnable: false }, null, 0],
  ['no ratio at all', 250, { isEnable: true }, null, 0],
])('%s', (_case, amount, tiers, tier, points) => {
  expect(getPointsEarned(amount, tiers, tier)).toBe(points);
});
