import { isCollected, lineInCart } from '#/core/cart';
import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import type { CartItem, CartOutput, CartShipments } from '#/core/records/cart';
import { warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

type Cart = Partial<CartOutput>;

/** Shows the cart as its service tells it, and says which gifts have left it by themselves. */
export function showCart(cart: CartOutput) {
  const before = store.getState().cart.cartData;
  store.dispatch(setCartData(cart));
  const gifts = giftsLost(before, cart);
  if (gifts.length === 0) return;
  const { giftsNotEarned, giftsNotLeft } = wordsOfNow();
  const isEarned = cart.cartMeta?.freebieInfo?.isFreebieApplicable;
  warningToast(`${isEarned ? giftsNotLeft : giftsNotEarned}: ${gifts.join(', ')}`);
}

/** A gift that is still offered was taken out by the shopper, maybe in another tab. */
export function giftsLost(before: Cart, { _id, items, cartMeta }: Cart): string[] {
  const { isFreebieApplicable, productSkus } = cartMeta?.freebieInfo ?? {};
  const isOffered = ({ sku }: CartItem) =>
    isFreebieApplicable && productSkus?.some((gift) => gift.sku === sku && Number(gift.qty) > 0);
  return (before._id === _id ? (before.items ?? []) : [])
    .filter((line) => isFreeGift(line) && !lineInCart({ items }, line.sku) && !isOffered(line))
    .map(nameOf);
}

const isFreeGift = ({ product }: CartItem) =>
  product?.cart?.isFreeItem && product.cart.groupBy?.ruleType === FREEBIE_RULE_KEYWORD;

const nameOf = ({ product, sku }: CartItem) => product?.name ?? sku ?? '';

/** Says what a guest had chosen and misses in the customer's cart. */
export function tellOfLosses(before: Cart, after: Cart) {
  const kept = choicesIn(after);
  const lost = [...choicesIn(before)].flatMap(([id, name]) => (kept.has(id) ? [] : name));
  if (lost.length > 0) warningToast(`${wordsOfNow().leftBehind}: ${lost.join(', ')}`);
}

/** What a shopper has chosen, each with the name under which it is known. */
function choicesIn(cart: Cart): Map<string, string> {
  const { items, coupon, giftCard, cartMeta } = cart;
  const { assembly, pickup } = wordsOfNow();
  const shipments = (cart.shipment as CartShipments | null)?.items ?? [];
  const entries = [
    ...(items ?? []).flatMap((line) => [
      [`goods ${line.sku} ${line.length} ${line.width}`, nameOf(line)],
      ...(line.options ?? []).map(({ sku, name }) => [`service ${line.sku} ${sku}`, name]),
    ]),
    ...(cartMeta?.sellerAssemblyInfo ?? []).map((id) => [`assembly ${id}`, assembly]),
    ...shipments.map(({ shipmentId, selected }) => [`time ${shipmentId}`, selected?.timeLabel]),
    ['coupon', coupon?.code],
    ['gift card', giftCard?.giftVoucherNumber],
    ['pickup', isCollected(cart) && pickup],
  ];
  return new Map(entries.filter((entry): entry is [string, string] => !!entry[1]));
}

const words = {
  en: {
    giftsNotEarned: 'Your order no longer earns this free gift',
    giftsNotLeft: 'This free gift is not available any more',
    leftBehind: 'This could not come along to your cart',
    assembly: 'Assembly',
    pickup: 'Pickup from a store',
  },
  ar: {
    giftsNotEarned: 'لم يعد طلبك يشمل هذه الهدية المجانية',
    giftsNotLeft: 'لم تعد هذه الهدية المجانية متوفرة',
    leftBehind: 'تعذّر نقل ما يلي إلى سلتك',
    assembly: 'التجميع',
    pickup: 'الاستلام من المتجر',
  },
};
const wordsOfNow = () => words[store.getState().auth.language];
