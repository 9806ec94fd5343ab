import { act } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { flushAnalytics } from '#/core/analytics';
import { queueRecord } from '#/platform/collector';

import { useCardForm } from './useCardForm';

const errors = { cardError: 'Number', expiryError: 'Date', cvvError: 'Code' };

test('submitting without a card number shows an error and is reported to analytics', async () => {
  const submit = jest.fn();
  const { result } = renderHookWithProviders(() => useCardForm(submit, errors), undefined);
  act(() => result.current.submit());
  expect(submit).not.toHaveBeenCalled();
  expect(result.current.field('number').errorMessage).toBe('Number');

  await flushAnalytics();
  const params = { cta: 'invalid_credit_card_entered', is_empty: true, valid_status: 'incomplete' };
  expect(queueRecord).toHaveBeenCalledWith(
    'marketing',
    expect.objectContaining({ event: 'custom_click', payload: expect.objectContaining(params) }),
  );
});
