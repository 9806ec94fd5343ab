import { act, screen, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders, renderWithProviders } from '#/components/testing';
import type { Address } from '#/core/records/address';
import type { DeliveryEstimate, ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';
import { setCurrentGuestAddress } from '#/core/store/general';
import { wait } from '#/core/wait';
import { useDeliveryAreas } from '#/screens/address/location/useDeliveryAreas';
import { getProductDetailForMobile } from '#/services/catalogue';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { type ProductPage, ProductPageContext } from '../page';
import { ExpressDelivery } from './ExpressDelivery';
import { formatDeliveryEstimate, deliveryEstimateTexts } from './deliveryEstimate';

const { faults } = testBackend();

const formatAsText = (estimate: Partial<DeliveryEstimate>, secondsLeft = 0) =>
  formatDeliveryEstimate(estimate as DeliveryEstimate, deliveryEstimateTexts, secondsLeft).replace(
    /<[^>]*>|\u2066|\u2069/g,
    '',
  );

test.each([
  [
    { orderWithin: 'soon', startDay: 2, endDay: 4 },
    9000,
    'Order within 2hrs 30mins & get it by 2-4 working days ',
  ],
  [
    { orderWithin: 'soon', startDay: 2, endDay: 4 },
    21_540,
    'Order within 5hrs 59mins & get it by 2-4 working days ',
  ],
  [
    { orderWithin: 'later', nextDeliveryDate: '2030-03-05' },
    21_600,
    'Order Today & get it by 5th Mar 2030',
  ],
  [{ nextDeliveryDate: '2030-03-05', startDay: 2 }, 0, 'Order today & get it by 5th Mar 2030'],
  [{ startDay: 5, endDay: 8 }, 0, 'Order today & get it by 5-8 working days'],
  [{ orderWithin: 'soon' }, 60, ''],
])('%j with %i seconds left', (estimate, secondsLeft, expected) => {
  expect(formatAsText(estimate, secondsLeft)).toBe(expected);
});

test('delivery on the next day is shown as "Tomorrow"', () => {
  const nextDeliveryDate = new Date(Date.now() + 24 * 60 * 60 * 1000).toISOString();
  expect(formatAsText({ nextDeliveryDate })).toBe('Order today & get it by Tomorrow');
});

test('the estimate is updated when the delivery location changes', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  // The first request for the delivery areas fails.
  faults.set({ service: 'areas', kind: 'down', times: 1 });
  const areas = renderHookWithProviders(useDeliveryAreas, undefined).result;
  await waitFor(() => expect(areas.current).toBeTruthy(), { timeout: 4000 });

  const id = skuOf('sofa', 'teal');
  const { data } = await getProductDetailForMobile({ id, country: 'ae', language: 'en' });
  const page = { product: data as ProductDetail } as ProductPage;
  renderWithProviders(
    <ProductPageContext value={page}>
      <ExpressDelivery />
    </ProductPageContext>,
  );
  // There’s no delivery location yet.
  screen.getByText(/^Order Today & get it Delivered by/);

  const moveTo = (address: Address) =>
    act(() => void store.dispatch(setCurrentGuestAddress(address)));
  const request = { service: 'catalogue', operation: 'getDeliveryTime' };
  faults.set({ ...request, kind: 'slow', times: 1 });
  moveTo({ latitude: '25.2', longitude: '55.27', address1: 'Al <b>Quoz</b>' });
  screen.getByRole('button', { name: 'Deliver To Al <b>Quoz</b>' });
  moveTo({ latitude: 24.2, longitude: 55.7, address1: 'Al Ain' });
  await screen.findByText(/working days/);
  await act(() => wait(400));
  screen.getByText(/working days/);
});
