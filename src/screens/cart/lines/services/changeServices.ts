import type { CartItem } from '#/core/records/cart';
import { addToCartCustomer, toAddToCartItem } from '#/services/cart';

import type { Service } from '#/screens/product/installation/services';

export const changeServices = (line: CartItem, services: Pick<Service, 'sku'>[]) =>
  addToCartCustomer({
    items: [
      { ...toAddToCartItem(line), options: services.flatMap((service) => service.sku ?? []) },
    ],
  });
