import { fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { clipboard } from '#/platform/clipboard';

import { type ProductPage, ProductPageContext } from '../page';
import { ProductPriceAndUpdateQty } from './ProductPriceAndUpdateQty';

const show = (now: number, was: number | null, otherProductFields = {}) =>
  renderWithProviders(
    <ProductPageContext
      value={
        {
          product: {
            _id: '10340',
            selectedPrice: { specialPrice: now, currency: 'AED' },
            defaultPrice: { specialPrice: was },
          },
          otherProductFields,
        } as ProductPage
      }
    >
      <ProductPriceAndUpdateQty />
    </ProductPageContext>,
  );

/** The displayed prices, with regular instead of non-breaking spaces. */
const getPrices = () =>
  screen
    .getAllByText(/AED/)
    .map(({ props }) => [props.children].flat().join('').replaceAll('\u00a0', ' '));

test.each([
  ['a saving above 10% is shown', 89, 100, ['AED 89', 'AED 100', 'You saved AED 11']],
  ['a saving of up to 10% is not shown', 90, 100, ['AED 90', 'AED 100']],
  ['a price without a reduction is shown alone', 100, 100, ['AED 100']],
  ['a missing original price is not shown', 100, null, ['AED 100']],
  ['fractions have two decimals', 99.95, 129.9, ['AED 99.95', 'AED 129.90', 'You saved AED 29.95']],
])('%s', (_case, now, was, expected) => {
  show(now, was);
  expect(getPrices()).toEqual(expected);
});

test('a made-to-measure product shows its price per unit', () => {
  show(50, 65, { customized_uom: true, uom: 'm²' });
  expect(getPrices()).toEqual(['AED 50/m²', 'AED 65/m²', 'You saved AED 15/m²']);
});

test('tapping the item code copies it', () => {
  const write = jest.spyOn(clipboard, 'write').mockResolvedValue(undefined);
  show(100, 100);
  fireEvent.press(screen.getByText('Item code: 10340'));
  expect(write).toHaveBeenCalledWith('10340');
});
