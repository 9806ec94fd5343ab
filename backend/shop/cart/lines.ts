import { text } from '../../data/text';
import { findProduct, stockOf } from '../catalogue';
import { newId } from '../customers';
import { ApiError } from '../state';
import type { Shop } from '../state';
import type { Product } from '../types';
import type { Cart, DeliveryMethod } from '.';
import { withoutGifts, qualifiesAsGift, dropUnearnedGifts, dropUnavailableGifts } from './gift';
import { assemblyOf } from './pricing';
import type { CartLine, Size } from './pricing';
import { deliveryMethodsFor, bookedSlotsOf } from './shipping';

export interface CartLineInput {
  sku: string;
  /** The new quantity of the line; 0 removes it. */
  qty: number;
  /** Keeps the current installation options if undefined. */
  options?: string[];
  size?: Size;
}

export function upsertCartLine(shop: Shop, cart: Cart, { sku, qty, options, size }: CartLineInput) {
  const product = findProduct(shop, sku);
  if (!product || product.kind === 'gift-card') {
    throw new ApiError(text('The requested product isn’t available', 'المنتج المطلوب غير متوفر'));
  }
  if (!Number.isInteger(qty) || qty < 0) {
    throw new ApiError(text('The requested quantity isn’t valid', 'الكمية المطلوبة غير صحيحة'));
  }
  if (size && !(product.cutToSize && size.length > 0 && size.width > 0)) {
    throw new ApiError(text('The requested size isn’t available', 'المقاس المطلوب غير متوفر'));
  }

  const line = cart.lines.find((each) => isSameItem(each, { sku, size }));
  if (product.cutToSize && !size && !line) {
    throw new ApiError(
      text('Please choose a size for the requested product', 'يرجى اختيار المقاس المطلوب أولاً'),
    );
  }
  const otherQty = totalQty(cart.lines.filter((each) => each !== line && each.sku === sku));
  const stock = stockOf(shop, product.sku, cart.country);
  if (qty > (line?.qty ?? 0) && qty + otherQty > stock) {
    throw new ApiError(
      stock > 0
        ? text(
            `The requested quantity isn’t available, only ${stock} left`,
            `الكمية المطلوبة غير متوفرة، بقي ${stock} فقط`,
          )
        : text('The requested product is out of stock', 'نفدت كمية المنتج المطلوب'),
    );
  }

  const selectedOptions = selectOptions(product, options ?? line?.options ?? []);
  const isGift = line ? line.isGift : qualifiesAsGift(shop, cart, { sku, qty });
  const newLine: CartLine = {
    _id: newId(),
    size,
    ...line,
    sku,
    qty,
    options: selectedOptions,
    isGift,
  };
  setCartLines(
    shop,
    cart,
    line ? cart.lines.map((each) => (each === line ? newLine : each)) : [...cart.lines, newLine],
  );
}

export function removeLine(shop: Shop, cart: Cart, id: string) {
  setCartLines(
    shop,
    cart,
    cart.lines.filter(({ _id }) => _id !== id),
  );
}

/**
 * Also removes services, delivery slots and the pickup option if the new lines don’t support them.
 */
export function setCartLines(shop: Shop, cart: Cart, lines: CartLine[]) {
  const remainingLines = lines.filter(({ qty }) => qty > 0);
  cart.lines = dropUnearnedGifts(shop, cart, remainingLines);
  cart.updatedAt = shop.now().toISOString();
  const hasInstallation = cart.lines.some(({ options }) => options.length > 0);
  if (
    hasInstallation ||
    !deliveryMethodsFor(shop, withoutGifts(cart.lines)).includes(cart.delivery)
  ) {
    changeDeliveryMethod(cart, 'duduzov');
  }
  cart.times = bookedSlotsOf(shop, cart);
  const assemblySellers = sellersWithAssembly(shop, cart.lines);
  cart.assemblySellers = cart.assemblySellers.filter((seller) => assemblySellers.includes(seller));
}

/** IDs of the sellers with products to assemble. */
const sellersWithAssembly = (shop: Shop, lines: CartLine[]): string[] =>
  lines.flatMap((line) => {
    const product = findProduct(shop, line.sku);
    return product && assemblyOf(line, product) ? product.sellerId : [];
  });

/** Resets the address. Installation isn’t available for pickup orders. */
export function changeDeliveryMethod(cart: Cart, delivery: DeliveryMethod) {
  if (delivery === cart.delivery) return;
  Object.assign(cart, { delivery, address: undefined, storeCode: undefined });
  if (delivery === 'clickandcollect') {
    cart.lines = cart.lines.map((line) => ({ ...line, options: [] }));
  }
}

/** Removes discontinued products and unavailable gifts, which would block the checkout. */
export function dropUnavailableLines(shop: Shop, cart: Cart) {
  cart.lines = dropUnavailableGifts(shop, cart).filter(({ sku }) => findProduct(shop, sku));
}

const totalQty = (lines: CartLine[]) => lines.reduce((total, { qty }) => total + qty, 0);

type LineKey = Pick<CartLine, 'sku' | 'size'>;

/** Matches any size if `size` is undefined. */
const isSameItem = (line: LineKey, { sku, size }: LineKey) =>
  line.sku === sku &&
  (!size ||
    (line.size?.length === size.length &&
      line.size.width === size.width &&
      line.size.unit === size.unit));

export const linesWithout = (lines: CartLine[], excluded: CartLine[]): CartLine[] =>
  lines.filter((line) => !excluded.some((each) => isSameItem(line, each)));

function selectOptions({ installation }: Product, requested: string[]): string[] {
  const options = installation?.options ?? [];
  const available = requested.filter((sku) => options.some((option) => option.sku === sku));
  const selectedOptions = installation?.allowsMultiple ? available : available.slice(0, 1);
  if (selectedOptions.length > 0 || !installation?.isRequired) return selectedOptions;
  const defaultOption = options.find(({ isDefault }) => isDefault) ?? options[0];
  return defaultOption ? [defaultOption.sku] : [];
}
