/*
 * Assembles the customer GraphQL service from the resolvers of the neighbouring modules and a few
 * of its own for wishlists, the chosen store and gift cards. The guard passed at the end applies
 * the request token check to the service, while resolvers that need a signed-in customer call
 * requireCustomer themselves. Wishlist changes are written to the customer object, and the answer
 * is then built from it again.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import { graphqlService } from '../../http/graphql';
import type { SchemaType } from '../../http/graphql';
import { balanceOf } from '../../shop/balanceAccounts';
import { verifyPin, findGiftCard } from '../../shop/cart/giftCards';
import { findProduct } from '../../shop/catalogue';
import { requireCustomer } from '../../shop/customers';
import { fromMinorUnits } from '../../shop/money';
import { ApiError } from '../../shop/state';
import { account } from './account';
import { addresses } from './addresses';
import { cards } from './cards';
import { wishlistOf } from './records';
import { requireRequestToken } from './requestToken';
import { createCustomer, signIn } from './signIn';
import { vouchers } from './vouchers';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** Some mutations are declared as queries and vice versa, because that’s how the app sends them. */
export const customerService = graphqlService<Types>(
  'customer',
  {
    Query: {
      createCustomer,

      getWishlist: (_, context) => ({ products: wishlistOf(requireCustomer(context), context) }),

      updateStoreCode({ input }: Input<'StoreCodeInput'>, context) {
        const customer = requireCustomer(context);
        // The choice is kept per country, so picking a store in one country leaves the others
        // alone. A null store code is stored as undefined, which clears the choice.
        customer.stores[context.country] = input.storeCode ?? undefined;
        return { status: true, message: 'Your store has been saved.' };
      },

      validateGiftvoucher({ input }: Input<'ValidateGiftVoucherInput'>, { shop }) {
        const card = findGiftCard(shop, input.giftVoucherNumber ?? '');
        // An unknown number gives an empty object instead of an error. For a known card, amount is
        // the card's own value and currentBalance is what balanceOf computes, both converted for
        // the card's country and not the request's.
        if (!card) return {};
        const { number, type, country, amount, validUpTo } = card;
        return {
          giftVoucherNumber: number,
          gvType: type,
          amount: fromMinorUnits(amount, country),
          currentBalance: fromMinorUnits(balanceOf(card), country),
          validUpTo,
        };
      },

      validateGiftvoucherPin({ input }: Input<'ValidateGiftVoucherPinInput'>, context) {
        const number = input.giftVoucherNumber ?? '';
        // The number is echoed only when the PIN fits. A wrong PIN gives the same empty object as
        // an unknown card does above.
        return verifyPin(context, number, input.pin ?? '') ? { giftVoucherNumber: number } : {};
      },
    },

    Mutation: {
      ...signIn,
      ...account,
      ...addresses,
      ...cards,
      ...vouchers,

      addToWishlist({ input }: Input<'CreateWishlistInput'>, context) {
        const customer = requireCustomer(context);
        const product = findProduct(context.shop, input.sku ?? '');
        if (!product)
          throw new ApiError(text('We couldn’t find this product.', 'لم نعثر على هذا المنتج.'));
        // Drops an earlier entry for the same product before the new one goes to the front, so a
        // product is listed once. Adding B to A, B gives B, A, with B's new trail.
        const otherItems = customer.wishlist.filter(({ sku }) => sku !== product.sku);
        const analytics = readTrail(input.analytics);
        customer.wishlist = [{ sku: product.sku, analytics }, ...otherItems];
        return toWishlistResult('Added to your wishlist.', context);
      },

      deleteWishlist({ input }: Input<'deleteWishlistInput'>, context) {
        const customer = requireCustomer(context);
        // The id is the SKU, because wishlistOf returns the SKU as _id. An id that isn't listed
        // leaves the wishlist as it was and still gets the normal answer.
        customer.wishlist = customer.wishlist.filter(({ sku }) => sku !== input._id);
        return toWishlistResult('Removed from your wishlist.', context);
      },
    },
  },
  { guard: requireRequestToken },
);

/**
 * Call this after the wishlist has been changed, because it reads the stored list.
 */
const toWishlistResult = (message: string, context: RequestContext) => ({
  message,
  products: wishlistOf(requireCustomer(context), context),
});

/** The navigation trail is sent as JSON and returned unchanged. */
function readTrail(text?: string | null): unknown {
  try {
    // A missing trail is parsed as the JSON text "null" and so becomes null. Malformed JSON ends
    // up as null too, so a bad trail can't stop a product from being added.
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
