import { cardValidators, formatCvc, formatExpiry, formatCardNumber } from './cardFormat';

test.each([
  ['4111111111111111', '4111 1111 1111 1111'],
  ['378282246310005', '3782 822463 10005'],
  ['4111-1111 1111', '4111 1111 1111'],
])('the number %s is written as on the card', (typed, written) => {
  const shown = written.replaceAll(' ', '\u00a0');
  expect(formatCardNumber(typed)).toBe(shown);
  expect(formatCardNumber(shown)).toBe(shown);
});

test.each([
  ['9/27', '09/27'],
  ['0927', '09/27'],
  ['09/2027', '09/27'],
  ['2027-09', '09/27'],
  ['09/', '09'],
])('the expiry date %s becomes %s', (typed, written) => {
  expect(formatExpiry(typed)).toBe(written);
});

test('the length of the code depends on the brand', () => {
  expect(formatCvc('12345', '4111')).toBe('123');
  expect(formatCvc('12345', '3782')).toBe('1234');
  const card = { number: '3782 822463 10005', expiry: '09/99', cvc: '123' };
  expect(cardValidators.cvc(card).isValid).toBe(false);
  expect(cardValidators.cvc({ ...card, cvc: '1234' }).isValid).toBe(true);
});
