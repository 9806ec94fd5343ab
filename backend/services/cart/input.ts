/*
 * Converts the loosely typed GraphQL inputs, where most fields may be null or missing, into the
 * stricter shapes the shop code expects. Missing values become defaults, empty strings or
 * undefined. Only an incomplete address is rejected here; other checks are left to the code that
 * receives the result.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import { parseJsonWithoutNulls } from '#/platform/json';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { blankAddress } from '../../shop/cart';
import type { CartLineInput } from '../../shop/cart/lines';
import type { GiftCardOrderInput } from '../../shop/orders/giftCards';
import { ApiError } from '../../shop/state';
import type { Address } from '../../shop/types';
import { asString } from '../responses';

/**
 * A missing quantity means 1, but 0 is kept, because it removes the line. A size needs both length
 * and width, so one without the other counts as no size.
 */
export const readItem = ({
  sku,
  qty,
  options,
  length,
  width,
  uom,
}: SchemaType<Types, 'AddToCartItem'>): CartLineInput => ({
  sku: sku ?? '',
  qty: qty ?? 1,
  options: options?.flatMap((option) => option ?? []),
  size: length && width ? { length, width, unit: uom ?? 'cm-sqm' } : undefined,
});

export function readAddress({
  trn,
  isUsedBilling,
  ...data
}: SchemaType<Types, 'AddressIn'>): Address {
  // Drops null and undefined so that they can't overwrite the defaults of the blank address below.
  // An empty string does overwrite them.
  const values = Object.entries(data).filter(([, value]) => value !== null && value !== undefined);
  const address: Address = {
    ...blankAddress,
    ...Object.fromEntries(values),
    taxNumber: trn ?? undefined,
    billCompany: isUsedBilling ?? undefined,
  };
  // Catches empty strings as well as missing values.
  if (!address.firstName || !address.telephone || !address.address1) {
    throw new ApiError(text('Please complete your delivery address', 'يرجى استكمال عنوان التوصيل'));
  }
  return address;
}

/** The masked card number in the order details, which aren’t part of the cart. */
export function readCardNumber(additionalInfo?: string | null) {
  // Uses || so that an empty string is also replaced, since it isn't valid JSON.
  const info = parseJsonWithoutNulls(additionalInfo || '{}') as Record<string, unknown>;
  return asString(info.cardNumber);
}

export function readGiftCard(
  { giftCards, buyerInfo: buyer }: SchemaType<Types, 'AddGiftCardItem'>,
  { language }: RequestContext,
): GiftCardOrderInput {
  // One order holds one gift card: entries after the first are ignored, and an empty list leads to
  // empty fields.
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
