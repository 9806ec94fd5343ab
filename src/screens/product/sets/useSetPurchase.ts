import { lineInCart } from '#/core/cart';
import { priced, priceOfAll } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { pageInSheet } from '#/screens/catalogue/actions/adding';

import { onSale, wantedOf } from '../buy/pieces';
import { costOfServices, servicesInCart } from '../installation/services';
import { useProductPage } from '../page';
import { addAll } from '../useAddToCart';
import type { SetProduct } from './Tile';

/**
 * The way of a set into the cart, and what that costs: the page's own product goes with the services
 * that are chosen on the page, which then hold for all of it in the cart.
 */
export function useSetPurchase(set: SetProduct[], place: { sub_source: string }) {
  const { product, services, options } = useProductPage();
  const line = useAppSelector(({ cart }) => lineInCart(cart.cartData, product._id));
  const wanted = onSale(wantedOf(set));
  const own = wanted.find(({ _id }) => _id === product._id);

  const { now, was, currency } = priceOfAll(wanted);
  const held = line?.qty ?? 0;
  const forServices = own
    ? costOfServices(services, held + (own.qty ?? 0)) -
      costOfServices(servicesInCart(product, line), held)
    : 0;

  const [isAdding, add] = useBusy(() =>
    addAll(
      wanted.map((each) => (each === own ? { ...each, options } : each)),
      place,
      { ...pageInSheet(product), name: undefined },
    ),
  );
  return { price: priced(now + forServices, was + forServices, currency), isAdding, add };
}
