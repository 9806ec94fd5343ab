import { screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import type { Checkout } from '../checkout';
import { PaymentMethodList } from './PaymentMethodList';

testBackend();

test('the accessible name of cash on delivery includes its charge', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const cash = { code: 'cashondelivery', title: { en: 'Cash on delivery', ar: '' } };
  renderWithProviders(<PaymentMethodList {...({ methods: [cash] } as unknown as Checkout)} />);
  expect(screen.getByRole('radio')).toHaveAccessibleName(/^Cash on delivery.*10/);
});
