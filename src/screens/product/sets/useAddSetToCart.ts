import { findCartItem } from '#/core/cart';
import { createPrice, getTotalPrice } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { sheetDataFromProduct } from '#/screens/catalogue/actions/addItem';

import { getInStockItems, getSelectedItems } from '../buy/setItems';
import { getServicesCost, getServicesInCart } from '../installation/services';
import { useProductPage } from '../page';
import { addProducts } from '../useAddToCart';
import type { SetProduct } from './SetItemTile';

/**
 * The way of a set into the cart, and what that costs: the page's own product goes with the services
 * that are chosen on the page, which then hold for all of it in the cart.
 */
export function useAddSetToCart(set: SetProduct[], place: { sub_source: string }) {
  const { product, services, options } = useProductPage();
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, product._id));
  const wanted = getInStockItems(getSelectedItems(set));
  const own = wanted.find(({ _id }) => _id === product._id);

  const { now, was, currency } = getTotalPrice(wanted);
  const held = line?.qty ?? 0;
  const forServices = own
    ? getServicesCost(services, held + (own.qty ?? 0)) -
      getServicesCost(getServicesInCart(product, line), held)
    : 0;

  const [isAdding, add] = useAsyncAction(() =>
    addProducts(
      wanted.map((each) => (each === own ? { ...each, options } : each)),
      place,
      { ...sheetDataFromProduct(product), name: undefined },
    ),
  );
  return { price: createPrice(now + forServices, was + forServices, currency), isAdding, add };
}
