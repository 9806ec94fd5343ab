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
  /** What the line is to have, not what is added to it; 0 takes it away. */
  qty: number;
  /** Absent: the line keeps its installation options. */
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

  const line = cart.lines.find((each) => isSame(each, { sku, size }));
  if (product.cutToSize && !size && !line) {
    throw new ApiError(
      text('Please choose a size for the requested product', 'يرجى اختيار المقاس المطلوب أولاً'),
    );
  }
  const others = sum(cart.lines.filter((each) => each !== line && each.sku === sku));
  const stock = stockOf(shop, product.sku, cart.country);
  if (qty > (line?.qty ?? 0) && qty + others > stock) {
    throw new ApiError(
      stock > 0
        ? text(
            `The requested quantity isn’t available, only ${stock} left`,
            `الكمية المطلوبة غير متوفرة، بقي ${stock} فقط`,
          )
        : text('The requested product is out of stock', 'نفدت كمية المنتج المطلوب'),
    );
  }

  const chosen = chooseOptions(product, options ?? line?.options ?? []);
  const isGift = line ? line.isGift : qualifiesAsGift(shop, cart, { sku, qty });
  const next: CartLine = { _id: newId(), size, ...line, sku, qty, options: chosen, isGift };
  setCartLines(
    shop,
    cart,
    line ? cart.lines.map((each) => (each === line ? next : each)) : [...cart.lines, next],
  );
}

export function removeLine(shop: Shop, cart: Cart, id: string) {
  setCartLines(
    shop,
    cart,
    cart.lines.filter(({ _id }) => _id !== id),
  );
}

/** What was chosen for goods goes with them. */
export function setCartLines(shop: Shop, cart: Cart, lines: CartLine[]) {
  const kept = lines.filter(({ qty }) => qty > 0);
  cart.lines = dropUnearnedGifts(shop, cart, kept);
  cart.updatedAt = shop.now().toISOString();
  const needsHome = cart.lines.some(({ options }) => options.length > 0);
  if (needsHome || !deliveryMethodsFor(shop, withoutGifts(cart.lines)).includes(cart.delivery)) {
    changeDeliveryMethod(cart, 'duduzov');
  }
  cart.times = bookedSlotsOf(shop, cart);
  const assemblers = sellersWithAssembly(shop, cart.lines);
  cart.assemblySellers = cart.assemblySellers.filter((seller) => assemblers.includes(seller));
}

/** The sellers who have something to put together. */
export const sellersWithAssembly = (shop: Shop, lines: CartLine[]): string[] =>
  lines.flatMap((line) => {
    const product = findProduct(shop, line.sku);
    return product && assemblyOf(line, product) ? product.sellerId : [];
  });

/** Each delivery has an address of its own, and nothing is installed in a store. */
export function changeDeliveryMethod(cart: Cart, delivery: DeliveryMethod) {
  if (delivery === cart.delivery) return;
  Object.assign(cart, { delivery, address: undefined, storeCode: undefined });
  if (delivery === 'clickandcollect') {
    cart.lines = cart.lines.map((line) => ({ ...line, options: [] }));
  }
}

/** What can no longer come leaves by itself, so that it holds up nothing else. */
export function dropUnavailableLines(shop: Shop, cart: Cart) {
  cart.lines = dropUnavailableGifts(shop, cart).filter(({ sku }) => findProduct(shop, sku));
}

const sum = (lines: CartLine[]) => lines.reduce((total, { qty }) => total + qty, 0);

type Goods = Pick<CartLine, 'sku' | 'size'>;

/** Without measures, whatever size the cart holds is meant. */
const isSame = (line: Goods, { sku, size }: Goods) =>
  line.sku === sku &&
  (!size ||
    (line.size?.length === size.length &&
      line.size.width === size.width &&
      line.size.unit === size.unit));

export const linesWithout = (lines: CartLine[], others: CartLine[]): CartLine[] =>
  lines.filter((line) => !others.some((other) => isSame(line, other)));

function chooseOptions({ installation }: Product, wished: string[]): string[] {
  const offered = installation?.options ?? [];
  const known = wished.filter((sku) => offered.some((option) => option.sku === sku));
  const chosen = installation?.allowsMultiple ? known : known.slice(0, 1);
  if (chosen.length > 0 || !installation?.isRequired) return chosen;
  const standard = offered.find(({ isDefault }) => isDefault) ?? offered[0];
  return standard ? [standard.sku] : [];
}

/**
 * The lines of two carts as those of one. Who chooses the same goods again still means those: the
 * larger quantity counts, and the services that were seen last. More than is left may come together:
 * that is told at the line, and the shopper decides.
 */
export const mergeLines = (older: CartLine[], newer: CartLine[]): CartLine[] =>
  newer.reduce((lines, line) => {
    const same = lines.find((each) => isSame(each, line));
    if (!same) return [...lines, line];
    const { _id } = same;
    const [qty, isGift] = [Math.max(same.qty, line.qty), same.isGift && line.isGift];
    return lines.map((each) => (each === same ? { ...line, _id, qty, isGift } : each));
  }, older);
