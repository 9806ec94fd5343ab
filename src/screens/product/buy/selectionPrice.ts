import { type Price, createPrice, getPrice, getTotalPrice } from '#/core/format';

import { getServicesCost } from '../installation/services';
import type { ProductPage } from '../page';
import { getSelectedItems } from './setItems';

type Choice = Pick<
  ProductPage,
  | 'product'
  | 'otherProductFields'
  | 'productCount'
  | 'groupProductsListData'
  | 'services'
  | 'customSize'
>;

/** What the shopper would pay for all that is chosen on the page, with its services. */
export function getSelectionPrice(choice: Choice): Price {
  const { product, otherProductFields, productCount, services, customSize } = choice;
  // What is cut to size is priced by the square metre.
  const amount = customSize?.area ?? productCount;
  const pieces = getSelectedItems(choice.groupProductsListData).map((piece) => ({
    ...piece,
    qty: (piece.qty ?? 0) * areaOfBox(piece),
  }));
  const { now, was, currency } = product.groupedProducts?.length
    ? getTotalPrice(pieces)
    : getPrice(product, amount * areaOfBox(otherProductFields));
  // Those of a set go with its first piece.
  const forServices = getServicesCost(services, pieces[0]?.qty ?? amount);
  return createPrice(now + forServices, was + forServices, currency);
}

/** Tiles too are priced by the square metre, and come in boxes. Other goods count by the piece. */
const areaOfBox = ({ pack_size_meter_square }: { pack_size_meter_square?: unknown }) =>
  Number(pack_size_meter_square) || 1;
