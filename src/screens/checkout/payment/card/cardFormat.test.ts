import {
  cardValidators,
  formatCardNumber,
  formatExpiry,
  getCvcLength,
  normalizeExpiry,
} from './cardFormat';

test.each([
  ['4111111111111111', '4111 1111 1111 1111'],
  ['378282246310005', '3782 822463 10005'],
  ['4111-1111 1111', '4111 1111 1111'],
])('card number %s is grouped as on the card', (input, expected) => {
  const formatted = expected.replaceAll(' ', '\u00a0');
  expect(formatCardNumber(input)).toBe(formatted);
  expect(formatCardNumber(formatted)).toBe(formatted);
});

test.each([
  ['0927', '09/27'],
  ['09/2027', '09/27'],
  ['2027-09', '09/27'],
  ['09/', '09/'],
  ['09//27', '09/27'],
  ['0/27', '0/27'],
  ['1/27', '1/27'],
])('expiry date %s is formatted as %s while typing', (input, expected) => {
  expect(formatExpiry(input)).toBe(expected);
});

test('the month of a submitted expiry date has two digits', () => {
  expect(['9/27', '0927'].map(normalizeExpiry)).toEqual(['09/27', '09/27']);
});

test('the length of the CVV depends on the card brand', () => {
  expect(['4111', '3782'].map(getCvcLength)).toEqual([3, 4]);
  const card = { number: '3782 822463 10005', expiry: '09/99', cvc: '123' };
  expect(cardValidators.cvc(card).isValid).toBe(false);
  expect(cardValidators.cvc({ ...card, cvc: '1234' }).isValid).toBe(true);
});
