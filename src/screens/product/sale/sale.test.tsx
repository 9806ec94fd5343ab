import { screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { ProductDetail } from '#/core/records/catalogue';

import { type ProductPage, ProductPageContext } from '../page';
import { FlashSale } from './FlashSale';
import { getScheduledBannerUrl } from './ScheduledBanner';

const open = (selectedPrice: object, originalPrice?: number, inventoryStock?: object) => {
  const product = {
    inventoryStock,
    selectedPrice: { currency: 'AED', ...selectedPrice },
    defaultPrice: { currency: 'AED', specialPrice: originalPrice },
  } as ProductDetail;
  const page = { product } as ProductPage;
  renderWithProviders(
    <ProductPageContext value={page}>
      <FlashSale />
    </ProductPageContext>,
  );
};

test.each([
  [1299, 999, /AED.300 \(24% off\)/],
  [100, 66.5, /AED.33.5 \(34% off\)/],
  [129.9, 99.95, /AED.29.95 \(24% off\)/],
  [100, 93, /AED.7 \(7% off\)/],
])('the discount from %d to %d', (originalPrice, specialPrice, discount) => {
  open({ specialPrice }, originalPrice);
  screen.getByText(discount);
  expect(screen.queryByText('Special Price')).toBeNull();
});

test('the offer price and the deal have separate discounts, but none without an original price', () => {
  open({ specialPrice: 2475, offerPriceDisplay: 3150 }, 4500);
  screen.getByText(/\(30% off\)/);
  screen.getByText(/\(45% off\)/);
  screen.unmount();
  open({ specialPrice: 2475 });
  expect(screen.queryByText(/% off/)).toBeNull();
});

test('a sold-out sale shows "Out of stock" instead of a countdown', () => {
  const sale = { specialPrice: 720, salableQty: 20, offerPeriod: { endDate: '2999-01-01' } };
  open(sale, 1200, { inStock: false });
  screen.getByText('Out of stock');
  expect(screen.queryByText('Ending in')).toBeNull();
});

test('a scheduled banner is only shown between its dates', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 12) });
  const getBanner = (start: string, end: string) =>
    getScheduledBannerUrl(
      {
        pdp_banner_start_ae: start,
        pdp_banner_end_ae: end,
        pdp_banner_link_mob_ae: '//shop/sale.png|height:120',
      },
      'ae',
    );
  expect(getBanner('12/23/2026 11:59:59', '12/24/2026 00:00:00')).toBe('//shop/sale.png');
  expect(getBanner('12/23/2026 12:30:00', '12/24/2026 00:00:00')).toBeUndefined();
  expect(getBanner('12/22/2026 00:00:00', '12/23/2026 11:00:00')).toBeUndefined();
  expect(getBanner('12/22/2026 00:00:00', 'soon')).toBeUndefined();
  jest.useRealTimers();
});
