/*
 * Renders the strip against the test backend, first for a product with members and then for one
 * without, and tells from the button labels which product and which actions are shown. The
 * rerender keeps the component mounted, so a change of SKU is covered too.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { registerSheetHost } from '#/core/sheets';

import { allProducts } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import { PlpSelectedProductV2 } from './PlpSelectedProduct';

const backend = testBackend();
registerSheetHost(jest.fn());

const getButtonLabels = () =>
  screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('the promoted product of a link is shown, and replaced by that of the next link', async () => {
  const products = allProducts(backend.shop);
  const [set, single] = [
    products.find(({ members }) => members),
    products.find(({ members }) => !members),
  ];
  const { rerender } = renderWithProviders(<PlpSelectedProductV2 promoSku={set?.sku} />);
  // The first label is that of the image, which is a button named after the product.
  await waitFor(() => expect(getButtonLabels()).toEqual([set?.name.en, 'View Details']));

  rerender(<PlpSelectedProductV2 promoSku={single?.sku} />);
  await waitFor(() =>
    expect(getButtonLabels()).toEqual([single?.name.en, 'ADD TO CART', 'View Details']),
  );
});
