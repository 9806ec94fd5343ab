import { DEFAULT_SELLER } from '#/core/constants/limits';

import { text } from '../../data/text';
import { findProduct, stockOf } from '../catalogue';
import { newId } from '../customers';
import { Refusal } from '../state';
import type { Shop } from '../state';
import type { Product } from '../types';
import type { Cart, Delivery } from '.';
import { isGiftFor, settleGifts } from './gift';
import type { CartLine, Size } from './pricing';

export interface Wish {
  sku: string;
  /** What the line is to have, not what is added to it; 0 takes it away. */
  qty: number;
  /** Absent: the line keeps its installation options. */
  options?: string[];
  size?: Size;
}

export function putInCart(shop: Shop, cart: Cart, { sku, qty, options, size }: Wish) {
  const product = findProduct(shop, sku);
  if (!product || product.kind === 'gift-card') {
    throw new Refusal(text('The requested product is not available', 'المنتج المطلوب غير متوفر'));
  }
  if (!Number.isInteger(qty) || qty < 0) {
    throw new Refusal(text('The requested quantity is not valid', 'الكمية المطلوبة غير صحيحة'));
  }
  if (size && !(product.cutToSize && size.length > 0 && size.width > 0)) {
    throw new Refusal(text('The requested size is not available', 'المقاس المطلوب غير متوفر'));
  }

  const line = cart.lines.find((each) => each.sku === sku && isSameSize(each.size, size));
  const others = sum(cart.lines.filter((each) => each !== line && each.sku === sku));
  const stock = stockOf(shop, product.sku, cart.country);
  if (qty > (line?.qty ?? 0) && qty + others > stock) {
    throw new Refusal(
      stock > 0
        ? text(
            `We do not have the requested quantity, only ${stock} left`,
            `الكمية المطلوبة غير متوفرة، بقي ${stock} فقط`,
          )
        : text('The requested product is out of stock', 'نفدت كمية المنتج المطلوب'),
    );
  }

  const chosen = chooseOptions(product, options ?? line?.options ?? []);
  const isGift = line?.isGift || isGiftFor(shop, cart.lines, sku, cart.country);
  const next: CartLine = { _id: newId(), size, ...line, sku, qty, options: chosen, isGift };
  keepLines(
    shop,
    cart,
    line ? cart.lines.map((each) => (each === line ? next : each)) : [...cart.lines, next],
  );
}

export function removeLine(shop: Shop, cart: Cart, id: string) {
  keepLines(
    shop,
    cart,
    cart.lines.filter(({ _id }) => _id !== id),
  );
}

function keepLines(shop: Shop, cart: Cart, lines: CartLine[]) {
  const kept = lines.filter(({ qty }) => qty > 0);
  cart.lines = settleGifts(shop, kept, cart.country);
  cart.updatedAt = shop.now().toISOString();
  if (!deliveriesOf(shop, kept).includes(cart.delivery)) cart.delivery = 'duduzov';
}

/** Stores hand out what one can carry, and only the retailer's own goods. */
export function deliveriesOf(shop: Shop, lines: CartLine[]): Delivery[] {
  const canCollect = lines.every(({ sku }) => {
    const product = findProduct(shop, sku);
    return product?.sellerId === DEFAULT_SELLER && product.freight !== 'WH' && !product.cutToSize;
  });
  return canCollect ? ['duduzov', 'clickandcollect'] : ['duduzov'];
}

const sum = (lines: CartLine[]) => lines.reduce((total, { qty }) => total + qty, 0);

/** Without measures, whatever size the cart holds is meant. */
const isSameSize = (one?: Size, other?: Size) =>
  !other || (one?.length === other.length && one.width === other.width && one.unit === other.unit);

function chooseOptions({ installation }: Product, wished: string[]): string[] {
  const offered = installation?.options ?? [];
  const known = wished.filter((sku) => offered.some((option) => option.sku === sku));
  const chosen = installation?.several ? known : known.slice(0, 1);
  if (chosen.length > 0 || !installation?.mandatory) return chosen;
  const standard = offered.find(({ isDefault }) => isDefault) ?? offered[0];
  return standard ? [standard.sku] : [];
}

/** Adds to what lies there already, as far as the stock reaches; gifts, if they are still earned. */
export function addLines(shop: Shop, cart: Cart, lines: CartLine[]) {
  const giftsLast = lines.toSorted(
    (one, other) => Number(one.isGift ?? 0) - Number(other.isGift ?? 0),
  );
  for (const { qty, isGift, ...line } of giftsLast) {
    if (isGift && !isGiftFor(shop, cart.lines, line.sku, cart.country)) continue;
    const same = cart.lines.find(
      (each) => each.sku === line.sku && isSameSize(each.size, line.size),
    );
    const left = stockOf(shop, line.sku, cart.country) - (same?.qty ?? 0);
    const more = Math.min(qty, left);
    if (more <= 0) continue;
    putInCart(shop, cart, { ...line, qty: (same?.qty ?? 0) + more });
  }
}
