import { customerGraphql } from '#/core/graphql';
import {
  shortWishlistProduct,
  wishlistProduct,
  type WishlistProduct,
} from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setWishlistProductList } from '#/core/store/wishlist';

import { BrivoGraphqlClient } from '../clients/customer';
import { createQueue } from '../clients/queue';
import { Refusal, resultOf } from '../clients/result';
import { rememberSession } from '../clients/session';

const GET_WISHLIST = customerGraphql(
  `query GET_WISHLIST {
    getWishlist { products { ...wishlistProduct } }
  }`,
  [wishlistProduct],
);

export const getWishlist = () =>
  changeWishlist(async () => {
    const answer = await BrivoGraphqlClient.request(GET_WISHLIST, {}, 'no-cache');
    return answer.getWishlist?.products;
  }, logError);

interface Wish {
  sku: string;
  /** The way that led to the product, as JSON text. */
  analytics?: string;
}

/** Reports nothing: callers that want a failure noted do so under their own names. */
export const addProductToWishlist = (wish: Wish) =>
  changeWishlist(async () => (await add(wish)) ?? store.getState().wishlist.wishlistProductList);

export const removeSingleProductFromWishlist = (_id: string) =>
  changeWishlist(() => remove(_id), logError);

export const removeAllProductsFromWishlist = (products: SavedProduct[]) =>
  changeAll(products, ({ _id }) => remove(_id));

export const addMultipleProductToWishlist = (products: SavedProduct[]) =>
  changeAll(products, ({ _id }) => add({ sku: _id }));

type SavedProduct = Pick<WishlistProduct, '_id'>;

const ADD_TO_WISHLIST = customerGraphql(
  `mutation ADD_TO_WISHLIST($input: CreateWishlistInput!) {
    addToWishlist(input: $input) { message products { ...shortWishlistProduct } }
  }`,
  [shortWishlistProduct],
);

async function add(wish: Wish) {
  const input = { ...wish, country: store.getState().auth.country };
  return (await BrivoGraphqlClient.request(ADD_TO_WISHLIST, { input })).addToWishlist?.products;
}

const DELETE_WISHLIST = customerGraphql(
  `mutation DELETE_WISHLIST($input: deleteWishlistInput!) {
    deleteWishlist(input: $input) { message products { ...shortWishlistProduct } }
  }`,
  [shortWishlistProduct],
);

async function remove(_id: string) {
  const input = { _id };
  return (await BrivoGraphqlClient.request(DELETE_WISHLIST, { input })).deleteWishlist?.products;
}

const inTurn = createQueue();

/**
 * Every answer holds the whole list. Calls run one after the other, so the last answer is the
 * newest.
 */
const changeWishlist = (
  ask: () => Promise<WishlistProduct[] | null | undefined>,
  report?: (failure: unknown) => void,
) =>
  inTurn(() =>
    resultOf(async () => {
      const isCurrentSession = rememberSession();
      const products = await ask();
      if (!products) throw new Refusal();
      if (isCurrentSession()) store.dispatch(setWishlistProductList(products));
      return products;
    }, report),
  );

/** Sends all changes at once; whatever came of them, the list is then read anew. */
async function changeAll(
  products: SavedProduct[],
  change: (product: SavedProduct) => Promise<unknown>,
) {
  const result = await inTurn(() =>
    resultOf(async () => {
      const outcomes = await Promise.allSettled(products.map(change));
      const failed = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failed) throw failed.reason;
    }, logError),
  );
  await getWishlist();
  return result;
}
