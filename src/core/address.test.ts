import { joinAddress } from './address';

test('the parts of an address are joined with the comma of its script', () => {
  expect(joinAddress('2204', 'Sheikh Zayed Road')).toBe('2204, Sheikh Zayed Road');
  expect(joinAddress('2204', 'شارع الشيخ زايد')).toBe('2204، شارع الشيخ زايد');
  expect(joinAddress('', 'Corniche 1')).toBe('Corniche 1');
});
