import { skuOf } from '../../data/products';
import type { CatalogueProduct } from '../../data/products';
import type { Shelf } from '../../data/shelves';
import { text } from '../../data/text';
import { findProduct } from '../catalogue';
import { shareOut, toCoins } from '../money';
import type { Coins } from '../money';
import { priceLine } from './pricing';
import type { CartLine, PricedLine } from './pricing';
import type { Shop } from '../state';
import type { Country, Text } from '../types';

/** Pieces of a set at a better price once all of them are in the cart. */
const combos = [{ set: '70200', off: 10 }];

/** Of two goods from one shelf, the cheaper one is free. */
const pairs: { id: string; name: Text; badge: Text; shelf: Shelf }[] = [
  {
    id: 'towels-1-1',
    name: text('Towels: buy one, get one free', 'المناشف: اشترِ واحدة واحصل على أخرى مجاناً'),
    badge: text('Buy 1, get 1 free', 'اشترِ 1 واحصل على 1'),
    shelf: 'bath/textiles/towels',
  },
];

/** What the cards of a product say of its offer. */
export const offerOn = ({ design }: CatalogueProduct): Text | undefined =>
  pairs.find(({ shelf }) => design.shelf === shelf)?.badge;

/** What a cart earns from a certain value on; in Qatar it costs a little. */
const gift = {
  id: 'home-gift',
  name: text('Your gift', 'هديتك'),
  badge: text('Deal of the day', 'صفقة اليوم'),
  from: { ae: 1000, qa: 1000, bh: 100, om: 100 },
  price: { ae: 0, qa: 9, bh: 0, om: 0 },
  choice: [
    { sku: skuOf('plant', 'cactus'), qty: 1 },
    { sku: skuOf('vase', 'white'), qty: 1 },
  ],
};

export interface GiftOffer {
  isEarned: boolean;
  /** What is still to be spent for it. */
  missing: Coins;
  price: Coins;
  badge: Text;
  /** How many of each the cart may still take. */
  left: { sku: string; qty: number }[];
}

export function offerGift(shop: Shop, lines: CartLine[], country: Country): GiftOffer {
  const spent = lines.reduce((sum, line) => {
    const product = findProduct(shop, line.sku);
    return product && !line.isGift ? sum + priceLine(line, product, country).subTotal : sum;
  }, 0);
  const missing = Math.max(0, toCoins(gift.from[country], country) - spent);

  return {
    isEarned: missing === 0,
    missing,
    price: toCoins(gift.price[country], country),
    badge: gift.badge,
    left: gift.choice.map(({ sku, qty }) => {
      const taken = lines.find((line) => line.sku === sku && line.isGift);
      return { sku, qty: Math.max(0, qty - (taken?.qty ?? 0)) };
    }),
  };
}

/** Whether a product that is put into the cart now comes as its gift. */
export const isGiftFor = (shop: Shop, lines: CartLine[], sku: string, country: Country) =>
  gift.choice.some((choice) => choice.sku === sku) && offerGift(shop, lines, country).isEarned;

/** A cart that no longer earns its gifts gives them back, but keeps what is paid for. */
export function settleGifts(shop: Shop, lines: CartLine[], country: Country): CartLine[] {
  if (offerGift(shop, lines, country).isEarned) return lines;
  return lines
    .map((line) => (line.isGift ? { ...line, qty: line.qty - freeOf(line), isGift: false } : line))
    .filter(({ qty }) => qty > 0);
}

const freeOf = ({ sku, qty }: CartLine) =>
  Math.min(qty, gift.choice.find((choice) => choice.sku === sku)?.qty ?? 0);

/** Puts each line into the promotion it belongs to and takes off what that saves. */
export function applyPromotions(shop: Shop, lines: PricedLine[], country: Country) {
  for (const line of lines) if (line.line.isGift) makeGift(line, country);
  for (const { set, off } of combos) applyCombo(shop, lines.filter(isOpen), set, off, country);
  for (const pair of pairs) applyPair(lines.filter(isOpen), pair);
}

const isOpen = ({ group }: PricedLine) => !group;

function makeGift(line: PricedLine, country: Country) {
  const price = toCoins(gift.price[country], country);
  line.discount = freeOf(line.line) * Math.max(0, line.price - price);
  line.isFree = line.discount === line.subTotal;
  line.group = {
    id: gift.id,
    name: gift.name,
    rule: 'freebie',
    canAddMore: false,
    addMoreFrom: [],
  };
}

function applyCombo(shop: Shop, open: PricedLine[], set: string, off: number, country: Country) {
  const combo = findProduct(shop, set);
  const whole = open.find(({ line }) => line.sku === set);
  if (whole) whole.discount = Math.round((whole.subTotal * off) / 100);

  const members = (combo?.members ?? []).map(({ sku, quantity }) => ({
    quantity,
    line: open.find(({ line }) => line.sku === sku),
  }));
  if (!combo || members.every(({ line }) => !line)) return;

  const times = Math.min(
    ...members.map(({ line, quantity }) => Math.floor((line?.line.qty ?? 0) / quantity)),
  );
  const price = toCoins(combo.prices[country].special * (1 - off / 100), country);
  const worths = members.map(({ line, quantity }) => (line?.price ?? 0) * quantity * times);
  const saving = worths.reduce((sum, worth) => sum + worth, 0) - price * times;
  const shares = shareOut(Math.max(0, saving), worths);

  members.forEach(({ line }, index) => {
    if (!line) return;
    line.discount = shares[index] ?? 0;
    line.group = {
      id: combo.sku,
      name: combo.name,
      rule: 'combo',
      canAddMore: times === 0,
      addMoreFrom: [],
      price,
      picture: combo.pictures[0],
    };
  });
}

function applyPair(open: PricedLine[], { id, name, shelf }: (typeof pairs)[number]) {
  const lines = open.filter(({ product }) => product.design.shelf === shelf);
  const pieces = lines.flatMap((line) => Array.from({ length: line.line.qty }, () => line));
  pieces.sort((one, other) => other.price - one.price);

  pieces.forEach((line, index) => {
    if (index % 2 === 1) line.discount += line.price;
  });
  for (const line of lines) {
    line.isFree = line.discount === line.subTotal;
    line.group = {
      id,
      name,
      rule: 'bogo',
      canAddMore: pieces.length % 2 === 1,
      addMoreFrom: [shelf],
    };
  }
}
