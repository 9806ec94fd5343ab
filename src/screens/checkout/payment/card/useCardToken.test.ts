import { renderHook } from '@testing-library/react-native';

import { getToken } from '#/services/payments/cards';

import { useCardToken } from './useCardToken';

jest.mock('#/services/payments/cards', () => ({ getToken: jest.fn() }));

test('a payment ends if a notification closes the card form before the card has a token', async () => {
  jest.useFakeTimers();
  jest.mocked(getToken).mockResolvedValue({ success: true, data: 'card_number=4111', error: null });
  const { result, unmount } = renderHook(useCardToken);
  const card = result.current.getCard({ number: '4111', expiry: '09/27', cvc: '123' });
  unmount();
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(card).resolves.toBeUndefined();
});
