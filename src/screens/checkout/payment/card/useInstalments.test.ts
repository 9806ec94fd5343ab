import { act } from '@testing-library/react-native';

import { renderHookInApp } from '#/components/testing';
import type { InstallmentIssuer } from '#/core/records/payments';
import { store } from '#/core/store';
import { setInstallments } from '#/core/store/checkout';

import { useInstalments } from './useInstalments';

const bank = (issuer_code: string, bin: string, amountPerMonth: number): InstallmentIssuer => ({
  issuer_code,
  bins: [{ bin }],
  plan_details: [{ plan_code: '12 months', amountPerMonth }],
});
const tellPlans = (amountPerMonth: number) =>
  store.dispatch(
    setInstallments({
      installment_detail: {
        issuer_detail: [
          bank('one', '411111', amountPerMonth),
          bank('other', '522222', amountPerMonth),
        ],
      },
    }),
  );

test('a plan goes with the card of its bank, at the amounts of now', () => {
  tellPlans(100);
  const { result, rerender } = renderHookInApp(useInstalments, '4111 1111 1111 1111');
  act(() => result.current.choose(result.current.issuer?.plan_details?.[0]));
  expect(result.current.chosen?.plan.amountPerMonth).toBe(100);
  act(() => void tellPlans(80));
  expect(result.current.chosen?.plan.amountPerMonth).toBe(80);

  rerender('5222 2211 1111 1111');
  expect(result.current.issuer?.issuer_code).toBe('other');
  expect(result.current.chosen).toBeUndefined();
});
