import { isPickupCart } from '#/core/cart';
import type { CartItem, CartOutput, CartShipments } from '#/core/records/cart';
import { store } from '#/core/store';

type Cart = Partial<CartOutput>;

export const getItemName = ({ product, sku }: CartItem) => product?.name ?? sku ?? '';

/** Names what `cart` has and `other` lacks, or has fewer of. */
export function getMissingSelections(cart: Cart, other: Cart): string[] {
  // Not every response has the shipments.
  const shipment = other.shipment && cart.shipment;
  const otherCounts = new Map(getSelections(other).map(({ id, count }) => [id, count ?? 1]));
  return getSelections({ ...cart, shipment }).flatMap(({ id, name, count }) => {
    const missing = (count ?? 1) - (otherCounts.get(id) ?? 0);
    if (missing <= 0) return [];
    return missing > 1 ? `${missing} × ${name}` : name;
  });
}

export const getSelectionIds = (cart: Cart): string[] => getSelections(cart).map(({ id }) => id);

interface Selection {
  id: string;
  name: string;
  count?: number | null;
}

/** Everything the customer has selected: items, services, delivery times, discounts and balances. */
function getSelections(cart: Cart): Selection[] {
  const { items, coupon, giftCard, tovraReward, wallet, cartMeta } = cart;
  const text = texts[store.getState().auth.language];
  const giftCardNumber = giftCard?.giftVoucherNumber;
  const shipments = (cart.shipment as CartShipments | null)?.items ?? [];
  const selections = [
    ...(items ?? []).flatMap((line) => [
      {
        id: `item ${line.sku} ${line.length} ${line.width}`,
        name: getItemName(line),
        count: line.qty,
      },
      ...(line.options ?? []).map(({ sku, name }) => ({ id: `service ${line.sku} ${sku}`, name })),
    ]),
    ...(cartMeta?.sellerAssemblyInfo ?? []).map((id) => ({
      id: `assembly ${id}`,
      name: text.assembly,
    })),
    ...shipments.map(({ selected }) => ({
      id: selected?.isExpress ? 'express' : 'time',
      name: selected && (selected.isExpress ? text.expressDelivery : text.deliveryTime),
    })),
    { id: 'coupon', name: coupon?.code },
    { id: 'gift card', name: giftCardNumber && `${text.giftCard} ${giftCardNumber}` },
    { id: 'points', name: tovraReward?.isApplied && text.points },
    { id: 'wallet', name: wallet?.isApplied && text.wallet },
    { id: 'pickup', name: isPickupCart(cart) && text.pickup },
  ];
  return selections.filter((selection): selection is Selection => !!selection.name);
}

const texts = {
  en: {
    assembly: 'Assembly',
    expressDelivery: 'Express delivery',
    deliveryTime: 'Delivery time',
    giftCard: 'gift card',
    points: 'Points payment',
    wallet: 'Wallet payment',
    pickup: 'Store pickup',
  },
  ar: {
    assembly: 'التركيب',
    expressDelivery: 'التوصيل السريع',
    deliveryTime: 'موعد التوصيل',
    giftCard: 'بطاقة هدايا',
    points: 'الدفع بالنقاط',
    wallet: 'الدفع من محفظتك',
    pickup: 'الاستلام من المتجر',
  },
};
