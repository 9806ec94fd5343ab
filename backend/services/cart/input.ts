import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import { parseJson } from '#/platform/json';

import { text } from '../../data/text';
import type { Call } from '../../frame/call';
import type { Wire } from '../../frame/graphql';
import { blankAddress } from '../../shop/cart';
import type { Wish } from '../../shop/cart/lines';
import type { GiftCardWish } from '../../shop/orders/giftCards';
import { Refusal } from '../../shop/state';
import type { Address } from '../../shop/types';
import { textOf } from '../answers';

/** What the app sends, in the shop's own terms. */

export const readItem = ({
  sku,
  qty,
  options,
  length,
  width,
  uom,
}: Wire<Types, 'AddToCartItem'>): Wish => ({
  sku: sku ?? '',
  qty: qty ?? 1,
  options: options?.flatMap((option) => option ?? []),
  size: length && width ? { length, width, unit: uom ?? 'cm-sqm' } : undefined,
});

export function readAddress({ trn, isUsedBilling, ...data }: Wire<Types, 'AddressIn'>): Address {
  const told = Object.entries(data).filter(([, value]) => value !== null && value !== undefined);
  const address: Address = {
    ...blankAddress,
    ...Object.fromEntries(told),
    taxNumber: trn ?? undefined,
    billCompany: isUsedBilling ?? undefined,
  };
  if (!address.firstName || !address.telephone || !address.address1) {
    throw new Refusal(text('Please complete your delivery address', 'يرجى استكمال عنوان التوصيل'));
  }
  return address;
}

export function readEmail(email: string): string {
  if (/^\S+@\S+\.\S+$/.test(email)) return email;
  throw new Refusal(text('Please enter a valid email address', 'يرجى إدخال بريد إلكتروني صحيح'));
}

/** What the app tells of an order besides its cart. */
export function readParticulars(additionalInfo?: string | null) {
  const told = parseJson(additionalInfo || '{}') as Record<string, unknown>;
  const email = textOf(told.email);
  return { cardNumber: textOf(told.cardNumber), email: email ? readEmail(email) : undefined };
}

export function readGiftCard(
  { giftCards, buyerInfo: buyer }: Wire<Types, 'AddGiftCardItem'>,
  { language }: Call,
): GiftCardWish {
  const [card] = giftCards ?? [];
  const recipient = card?.recipientInfo;
  return {
    sku: card?.sku ?? '',
    design: card?.giftCardName ?? '',
    finish: card?.type ?? undefined,
    language,
    buyer: {
      firstName: buyer?.firstName ?? '',
      lastName: buyer?.lastName ?? '',
      email: buyer?.email ?? '',
      telephone: buyer?.mobileNumber ?? '',
    },
    recipient: {
      name: recipient?.name ?? '',
      email: recipient?.email ?? '',
      mobile: recipient?.mobile ?? '',
      note: recipient?.note ?? '',
      deliverAt: recipient?.deliveryDateTime ?? '',
    },
  };
}
