/*
 * Changes the lines of a cart and keeps the rest of the cart consistent with them.
 * `upsertCartLine` checks the product, size and stock, builds the new line and hands the full list
 * to `setCartLines`, which drops empty lines, then unearned gifts, then an unavailable delivery
 * method. Code that assigns `cart.lines` directly skips these steps.
 */
import { text } from '../../data/text';
import { findProduct, stockOf } from '../catalogue';
import { newId } from '../customers';
import { ApiError } from '../state';
import type { Shop } from '../state';
import type { Product } from '../types';
import type { Cart, DeliveryMethod } from '.';
import { dropUnearnedGifts, isGiftFor } from './gift';
import type { CartLine, Size } from './pricing';
import { deliveryMethodsFor } from './shipping';

export interface CartLineInput {
  sku: string;
  /** The new quantity of the line; 0 removes it. */
  qty: number;
  /** Keeps the current installation options if undefined. */
  options?: string[];
  /** Only for products that are cut to size. */
  size?: Size;
}

export function upsertCartLine(shop: Shop, cart: Cart, { sku, qty, options, size }: CartLineInput) {
  const product = findProduct(shop, sku);
  if (!product)
    throw new ApiError(text('The requested product isn’t available', 'المنتج المطلوب غير متوفر'));
  const line = cart.lines.find((each) => isSameItem(each, { sku, size }));
  if (product.cutToSize && !size && !line)
    throw new ApiError(
      text('Please choose a size for the requested product', 'يرجى اختيار المقاس المطلوب أولاً'),
    );
  const stock = stockOf(shop, sku, cart.country);
  // A quantity above the stock is accepted if it doesn’t exceed the current one. With 2 in stock
  // and 5 in the cart, 4 passes and 6 fails.
  if (qty > stock && qty > (line?.qty ?? 0))
    throw new ApiError(
      stock > 0
        ? text(
            `The requested quantity isn’t available, only ${stock} left`,
            `الكمية المطلوبة غير متوفرة، بقي ${stock} فقط`,
          )
        : text('The requested product is out of stock', 'نفدت كمية المنتج المطلوب'),
    );

  // An empty list differs from undefined: it clears the chosen options, and the line falls back to
  // the required ones.
  const selectedOptions = options ?? line?.options ?? [];
  // An existing line keeps its ID and gift status; `isGiftFor` is asked only for a new one.
  const newLine: CartLine = {
    _id: line?._id ?? newId(),
    sku,
    qty,
    options: selectedOptions.length > 0 ? selectedOptions : requiredOptionsOf(product),
    size: size ?? line?.size,
    isGift: line ? line.isGift : isGiftFor(shop, cart, sku),
  };
  // Replaces the line in place, so the order stays. A quantity of 0 is removed in `setCartLines`.
  setCartLines(
    shop,
    cart,
    line ? cart.lines.map((each) => (each === line ? newLine : each)) : [...cart.lines, newLine],
  );
}

/** Without a size, it matches the product in any size. */
export const isSameItem = (line: CartLine, { sku, size }: Pick<CartLine, 'sku' | 'size'>) =>
  line.sku === sku &&
  (!size || (line.size?.length === size.length && line.size.width === size.width));

const requiredOptionsOf = ({ installation }: Product): string[] =>
  installation?.isRequired
    ? installation.options.flatMap(({ sku, isDefault }) => (isDefault ? sku : []))
    : [];

/** Removes gifts and the pickup option if the new lines don’t qualify for them. */
export function setCartLines(shop: Shop, cart: Cart, lines: CartLine[]) {
  cart.lines = lines.filter(({ qty }) => qty > 0);
  // Gifts go before the delivery check, which must see the final lines.
  dropUnearnedGifts(shop, cart);
  if (!deliveryMethodsFor(shop, cart.lines).includes(cart.delivery))
    changeDeliveryMethod(cart, 'duduzov');
}

/** Resets the address, which may be the store’s. */
export function changeDeliveryMethod(cart: Cart, delivery: DeliveryMethod) {
  if (delivery !== cart.delivery)
    Object.assign(cart, { delivery, address: undefined, storeCode: undefined });
}
