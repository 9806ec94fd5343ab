import { findCartItem } from '#/core/cart';
import { createPrice, getTotalPrice } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { sheetDataFromProduct } from '#/screens/catalogue/actions/addToCartFeedback';

import { getInStockItems, getSelectedItems } from '../buy/setItems';
import { getServicesCost, getServicesInCart } from '../installation/services';
import { useProductPage } from '../page';
import { addProducts } from '../useAddToCart';
import type { SetProduct } from './SetItemTile';

/**
 * Adds a set to the cart and calculates its price. The services selected on the page apply to the
 * page’s own product, including any that are already in the cart.
 */
export function useAddSetToCart(set: SetProduct[], extraTrail: { sub_source: string }) {
  const { product, services, options } = useProductPage();
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, product._id));
  const items = getInStockItems(getSelectedItems(set));
  const pageItem = items.find(({ _id }) => _id === product._id);

  const { now, was, currency } = getTotalPrice(items);
  const quantityInCart = line?.qty ?? 0;
  const servicesCost = pageItem
    ? getServicesCost(services, quantityInCart + (pageItem.qty ?? 0)) -
      getServicesCost(getServicesInCart(product, line), quantityInCart)
    : 0;

  const [isAdding, add] = useAsyncAction(() =>
    addProducts(
      items.map((each) => (each === pageItem ? { ...each, options } : each)),
      extraTrail,
      { ...sheetDataFromProduct(product), name: undefined },
    ),
  );
  return { price: createPrice(now + servicesCost, was + servicesCost, currency), isAdding, add };
}
