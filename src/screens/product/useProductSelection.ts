import { useState } from 'react';

import { findCartItem } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';

import { getSelectionPrice } from './buy/selectionPrice';
import { type Service, getInitialServices } from './installation/services';
import { useCarpetSize } from './madeToMeasure/carpet/carpetSize';
import { useMattressSize } from './madeToMeasure/mattress/mattressSize';
import type { ProductWithFields } from './records';

interface SetSelection {
  productId: string | null;
  items?: GroupedProduct[];
}

/**
 * The customer’s selection on the product page. Switching to another colour or size resets it, except
 * for the quantity, which is limited to the stock, and the measurements.
 */
export function useProductSelection(productData: ProductWithFields) {
  const { product } = productData;
  const { _id, groupedProducts, inventoryStock } = product;
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, _id));
  const [setSelection, setSetSelection] = useState<SetSelection>({ productId: _id });
  if (setSelection.productId !== _id) setSetSelection({ productId: _id });

  const toCountKey = (count?: number | null) => (count ? `${_id} ${count}` : '');
  const [selectedCount, selectCount] = useCartOverride<number>(toCountKey(line?.qty));
  const stock = inventoryStock?.qty || Infinity;
  const productCount = selectedCount ? Math.min(selectedCount, stock) : line?.qty || 1;

  const toServicesKey = (services?: Service[] | null) =>
    `${_id} ${(services ?? []).map(({ sku }) => sku).sort()}`;
  const [selectedServices, selectServices] = useCartOverride<Service[]>(
    toServicesKey(line?.options),
  );
  const services = selectedServices ?? getInitialServices(product, line);

  const mattress = useMattressSize(productData);
  const { customSize: carpet, ...carpetMeasures } = useCarpetSize(productData);
  const selection = {
    productCount,
    groupProductsListData: setSelection.items ?? groupedProducts ?? [],
    services,
    options:
      selectedServices || services.length > 0
        ? services.flatMap(({ sku }) => sku ?? [])
        : undefined,
    customSize: mattress ?? carpet,
  };
  return {
    ...selection,
    ...carpetMeasures,
    price: getSelectionPrice({ ...productData, ...selection }),
    setProductCount: (count: number) => selectCount(count, toCountKey(productCount)),
    setGroupProductsListData: (items: GroupedProduct[]) =>
      setSetSelection((previous) => ({ ...previous, items })),
    setServices: (newServices: Service[]) => selectServices(newServices, toServicesKey(services)),
  };
}

/**
 * Overrides a value from the cart until the cart changes. An earlier selection may still be in flight:
 * its arrival in the cart doesn’t count as a change.
 */
function useCartOverride<Value>(cartKey: string) {
  const [override, setOverride] = useState<{ value: Value; expectedKeys: string[] }>();
  const isActive = override?.expectedKeys.includes(cartKey);
  if (override && !isActive) setOverride(undefined);
  const overrideValue = (value: Value, currentKey: string) =>
    setOverride({ value, expectedKeys: [...(override?.expectedKeys ?? [cartKey]), currentKey] });
  return [isActive ? override?.value : undefined, overrideValue] as const;
}
