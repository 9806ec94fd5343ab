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
import { createStoreQuery } from '../clients/storeQuery';
import { createQueue } from '../clients/queue';
import { toResult } from '../clients/result';

const inTurn = createQueue();

/** Every answer holds the whole list; after one that does not, the list is asked for. */
const keepWishlist = createStoreQuery({
  save: (products: WishlistProduct[]) => store.dispatch(setWishlistProductList(products)),
  order: inTurn,
});

const GET_WISHLIST = customerGraphql(
  `query GET_WISHLIST {
    getWishlist { products { ...wishlistProduct } }
  }`,
  [wishlistProduct],
);

/** A customer who has saved nothing yet may have no list. */
const askForAll = async () =>
  (await BrivoGraphqlClient.request(GET_WISHLIST, {})).getWishlist?.products ?? [];

export const getWishlist = () => keepWishlist(askForAll, logError, 'wishlist');

interface Wish {
  sku: string;
  /** The way that led to the product, as JSON text. */
  analytics?: string;
}

/** Reports nothing: callers that want a failure noted do so under their own names. */
export const addProductToWishlist = (productToAdd: Wish) =>
  keepWishlist(async () => (await add(productToAdd)) ?? askForAll());

export const removeSingleProductFromWishlist = (_id: string) =>
  keepWishlist(async () => (await remove(_id)) ?? askForAll(), logError);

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

/** Sends all changes at once; whatever came of them, the list is then read anew. */
async function changeAll(
  products: SavedProduct[],
  change: (product: SavedProduct) => Promise<unknown>,
) {
  const result = await inTurn(() =>
    toResult(async () => {
      const outcomes = await Promise.allSettled(products.map(change));
      const failed = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failed) throw failed.reason;
    }, logError),
  );
  await getWishlist();
  return result;
}
