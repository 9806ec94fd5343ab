import { screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { registerSheetHost } from '#/core/sheets';

import { allProducts } from '../../../../backend/shop/catalogue';
import { testBackend } from '../../../../backend/testing';
import { PlpSelectedProductV2 } from './PlpSelectedProduct';

const backend = testBackend();
registerSheetHost(jest.fn());

const buttons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('a link shows the product that it promotes, and the next link the next', async () => {
  const goods = allProducts(backend.shop);
  const [set, single] = [
    goods.find(({ members }) => members),
    goods.find(({ members }) => !members),
  ];
  const { rerender } = renderWithProviders(<PlpSelectedProductV2 promoSku={set?.sku} />);
  await waitFor(() => expect(buttons()).toEqual([set?.name.en, 'View Details']));

  rerender(<PlpSelectedProductV2 promoSku={single?.sku} />);
  await waitFor(() => expect(buttons()).toEqual([single?.name.en, 'ADD TO CART', 'View Details']));
});
