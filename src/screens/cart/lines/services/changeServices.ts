import type { CartItem } from '#/core/records/cart';
import { addToCartCustomer } from '#/services/cart';

import type { Service } from '#/screens/product/installation/services';

/** Replaces the services of a line. */
export const changeServices = (
  { sku, qty, length, width, uom }: CartItem,
  services: Pick<Service, 'sku'>[],
) =>
  addToCartCustomer({
    items: [
      {
        sku: sku ?? '',
        qty: qty || 1,
        options: services.flatMap((service) => service.sku ?? []),
        // There may be several lines of what is made to measure.
        ...(length && { length, width, uom }),
      },
    ],
  });
