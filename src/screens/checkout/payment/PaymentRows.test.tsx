import { screen } from '@testing-library/react-native';

import { renderInApp } from '#/components/testing';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import type { Checkout } from '../checkout';
import { PaymentRows } from './PaymentRows';

testBackend();

test('who hears the ways to pay is told what each of them costs', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const cash = { code: 'cashondelivery', title: { en: 'Cash on delivery', ar: '' } };
  renderInApp(<PaymentRows {...({ methods: [cash] } as unknown as Checkout)} />);
  expect(screen.getByRole('radio')).toHaveAccessibleName(/^Cash on delivery.*10/);
});
