import { screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { InstallmentPlan } from '#/core/records/payments';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../../backend/testing';
import { InstallmentPlans } from './InstallmentPlans';

testBackend();

test.each<['en' | 'ar', Partial<InstallmentPlan>, expected: RegExp]>([
  ['en', {}, /pay AED\s250 a month for 12 months, with no processing fee\.$/],
  ['ar', {}, /250.* شهرياً .*، بلا رسوم معالجة\.$/],
  [
    'en',
    { processing_fees_type: 'Fixed', processing_fees_amount: 0 },
    /plus a one-time fee of AED 0\.$/,
  ],
  [
    'en',
    { processing_fees_type: 'Fixed', processing_fees_amount: 4900 },
    /pay AED 250 a month for 12 months, plus a one-time fee of AED 49\.$/,
  ],
  [
    'en',
    { processing_fees_type: 'Percentage', processing_fees_amount: 250 },
    /one-time fee of 2\.5%/,
  ],
])('the agreement states the cost of the plan (%s): %o', async (language, fees, expected) => {
  await getScreensAndSettings({ language, country: 'ae' });
  const plan = {
    plan_code: 'year',
    number_of_installment: 12,
    currency_code: 'AED',
    amountPerMonth: 250,
    ...fees,
  };
  const issuer = { plan_details: [plan] };
  renderWithProviders(
    <InstallmentPlans
      issuer={issuer}
      selected={{ issuer, plan }}
      isLoading={false}
      selectPlan={() => {}}
      submitWithPlan={() => {}}
    />,
    language,
  );
  screen.getByText(expected);
});
