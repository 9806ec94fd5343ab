import { customerGraphql } from '#/core/graphql';
import { queryClient } from '#/core/queryClient';
import { getQueryKeys } from '#/core/queryKeys';
import {
  shortWishlistProduct,
  wishlistProduct,
  type WishlistProduct,
} from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setWishlistProductList } from '#/core/store/wishlist';

import { BrivoGraphqlClient } from '../clients/customer';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { runInOrder } from '../clients/runInOrder';
import { toResult } from '../clients/result';

const SCOPE = 'wishlist';

/** Most responses contain the whole list. After the others it’s fetched. */
const requestWishlist = (
  request: () => Promise<WishlistProduct[]>,
  onError?: (failure: unknown) => void,
) => toResult(() => runWishlistRequest(request), onError);

const runWishlistRequest = (request: () => Promise<WishlistProduct[]>) =>
  runInOrder(SCOPE, () => fetchIntoStore(request, saveWishlist));

const saveWishlist = (products: WishlistProduct[]) =>
  store.dispatch(setWishlistProductList(products));

const GET_WISHLIST = customerGraphql(
  `query GET_WISHLIST {
    getWishlist { products { ...wishlistProduct } }
  }`,
  [wishlistProduct],
);

/** Customers who haven’t saved anything may have no list. */
const fetchProducts = async () =>
  (await BrivoGraphqlClient.request(GET_WISHLIST, {})).getWishlist?.products ?? [];

export const fetchWishlist = () => runWishlistRequest(fetchProducts);

export const getWishlist = () =>
  toResult(
    () => queryClient.fetchQuery({ queryKey: getQueryKeys().wishlist, queryFn: fetchWishlist }),
    logError,
  );

interface NewWishlistItem {
  sku: string;
  /** How the customer found the product, as JSON. */
  analytics?: string;
}

/** Errors aren’t logged here: callers do that under their own operation names. */
export const addProductToWishlist = (productToAdd: NewWishlistItem) =>
  requestWishlist(async () => (await add(productToAdd)) ?? fetchProducts());

export const removeSingleProductFromWishlist = (_id: string) =>
  requestWishlist(async () => (await remove(_id)) ?? fetchProducts(), logError);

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

async function add(item: NewWishlistItem) {
  const input = { ...item, country: store.getState().auth.country };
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

/** Sends all changes in parallel, then refetches the list, whether they succeeded or not. */
async function changeAll(
  products: SavedProduct[],
  change: (product: SavedProduct) => Promise<unknown>,
) {
  const result = await runInOrder(SCOPE, () =>
    toResult(async () => {
      const outcomes = await Promise.allSettled(products.map(change));
      const failed = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failed) throw failed.reason;
    }, logError),
  );
  await getWishlist();
  return result;
}
