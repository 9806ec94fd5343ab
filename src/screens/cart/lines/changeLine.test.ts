import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { toast } from '#/platform/toast';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { viewCart } from '#/services/cart';

import { skuOf } from '../../../../backend/data/products';
import { buy, fillCart, signIn, testBackend } from '../../../../backend/testing';
import { removeItemFromCartHandler } from './changeLine';

const { shop } = testBackend();
const cushion = skuOf('cushion', 'teal');
const item = { sku: cushion, qty: 3 };

test.each<[string, () => Promise<unknown>]>([
  ['removing a line', () => removeItemFromCartHandler(store.getState().cart.cartData.items![0]!)],
  ['changing a quantity', () => addProductToCart(item)],
  ['completing an offer', () => addAllToCart([item], { completesOffer: true })],
])(
  '%s explains that the cart was ordered and filled again on another device',
  async (_, change) => {
    const showToast = jest.spyOn(toast, 'show').mockClear();
    store.dispatch(setUserToken(signIn(shop)));
    fillCart(shop, { items: { [cushion]: 2 } });
    await viewCart();
    buy(shop, { items: {} });
    fillCart(shop, { items: { [cushion]: 2 } });
    await change();
    expect(showToast).toHaveBeenCalledWith(
      expect.objectContaining({
        props: { message: expect.stringContaining('Your cart has changed'), success: false },
      }),
    );
  },
);
