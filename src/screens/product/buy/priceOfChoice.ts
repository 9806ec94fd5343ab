import { type Price, priced, priceOf, priceOfAll } from '#/core/format';

import { costOfService } from '../installation/services';
import type { ProductPage } from '../page';
import { wantedOf } from './pieces';

type Choice = Pick<
  ProductPage,
  'product' | 'productCount' | 'groupProductsListData' | 'services' | 'madeSize'
>;

/** What the shopper would pay for all that is chosen on the page, with its services. */
export function priceOfChoice(choice: Choice): Price {
  const { product, productCount, groupProductsListData, services, madeSize } = choice;
  // What is cut to size is priced by the square metre.
  const amount = madeSize?.area ?? productCount;
  const { now, was, currency } = product.groupedProducts?.length
    ? priceOfAll(wantedOf(groupProductsListData))
    : priceOf(product, amount);
  const forServices = services.reduce((sum, service) => sum + costOfService(service, amount), 0);
  return priced(now + forServices, was + forServices, currency);
}
