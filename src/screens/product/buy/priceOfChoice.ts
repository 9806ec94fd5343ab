import { type Price, priced, priceOf, priceOfAll } from '#/core/format';

import { costOfServices } from '../installation/services';
import type { ProductPage } from '../page';
import { wantedOf } from './pieces';

type Choice = Pick<
  ProductPage,
  | 'product'
  | 'otherProductFields'
  | 'productCount'
  | 'groupProductsListData'
  | 'services'
  | 'madeSize'
>;

/** What the shopper would pay for all that is chosen on the page, with its services. */
export function priceOfChoice(choice: Choice): Price {
  const { product, otherProductFields, productCount, services, madeSize } = choice;
  // What is cut to size is priced by the square metre.
  const amount = madeSize?.area ?? productCount;
  const pieces = wantedOf(choice.groupProductsListData).map((piece) => ({
    ...piece,
    qty: (piece.qty ?? 0) * areaOfBox(piece),
  }));
  const { now, was, currency } = product.groupedProducts?.length
    ? priceOfAll(pieces)
    : priceOf(product, amount * areaOfBox(otherProductFields));
  // Those of a set go with its first piece.
  const forServices = costOfServices(services, pieces[0]?.qty ?? amount);
  return priced(now + forServices, was + forServices, currency);
}

/** Tiles too are priced by the square metre, and come in boxes. Other goods count by the piece. */
const areaOfBox = ({ pack_size_meter_square }: { pack_size_meter_square?: unknown }) =>
  Number(pack_size_meter_square) || 1;
