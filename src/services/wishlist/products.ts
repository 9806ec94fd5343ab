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
import { localLocks } from '#/platform/locks/localLocks';

import { BrivoGraphqlClient } from '../clients/customer';
import { ignoreEmptyListError } from '../clients/emptyList';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { toResult } from '../clients/result';
import { confirmMutationResult } from '../confirmMutation';

const SCOPE = 'wishlist';

const runWishlistRequest = (request: () => Promise<WishlistProduct[]>) =>
  localLocks.runExclusive(SCOPE, () => fetchIntoStore(request, saveWishlist));

const saveWishlist = (products: WishlistProduct[]) =>
  store.dispatch(setWishlistProductList(products));

const GET_WISHLIST = customerGraphql(
  `query GET_WISHLIST {
    getWishlist { products { ...wishlistProduct } }
  }`,
  [wishlistProduct],
);

/** Customers who haven’t saved anything may have no list. */
async function fetchProducts() {
  const response = await BrivoGraphqlClient.request(GET_WISHLIST, {}).catch(ignoreEmptyListError);
  return response?.getWishlist?.products ?? [];
}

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
  changeWishlist(() => add(productToAdd), contains(productToAdd.sku));

export const removeSingleProductFromWishlist = (_id: string) =>
  changeWishlist(() => remove(_id), lacks(_id), logError);

type Condition = (wishlist: WishlistProduct[]) => boolean;

const contains =
  (sku: string): Condition =>
  (wishlist) =>
    wishlist.some(({ _id }) => _id === sku);
const lacks =
  (sku: string): Condition =>
  (wishlist) =>
    !contains(sku)(wishlist);

/**
 * Most responses contain the whole list. Otherwise it’s fetched, to find out whether the change was
 * made although the response was empty or lost.
 */
async function changeWishlist(
  change: () => Promise<WishlistProduct[] | null | undefined>,
  isApplied: Condition,
  onError?: (failure: unknown) => void,
) {
  const result = await toResult(
    () =>
      runWishlistRequest(async () => {
        const changed = await change();
        if (changed) return changed;
        const wishlist = await fetchProducts();
        if (!isApplied(wishlist)) throw new Error('The wishlist wasn’t changed');
        return wishlist;
      }),
    onError,
  );
  return confirmMutationResult(result, getWishlist, isApplied);
}

export async function removeAllProductsFromWishlist(products: SavedProduct[]) {
  const result = await changeAll(products, ({ _id }) => remove(_id), lacks);
  const isRemoved = (saved: SavedProduct) => products.some(({ _id }) => _id === saved._id);
  // The service may return the previous list for some seconds.
  if (result.success)
    saveWishlist(store.getState().wishlist.wishlistProductList.filter((each) => !isRemoved(each)));
  return result;
}

export const addMultipleProductToWishlist = (products: SavedProduct[]) =>
  changeAll(products, ({ _id }) => add({ sku: _id }), contains);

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

/** After the last product was removed, the response may have no list. */
async function remove(_id: string) {
  const input = { _id };
  const { deleteWishlist } = await BrivoGraphqlClient.request(DELETE_WISHLIST, { input });
  return deleteWishlist && (deleteWishlist.products ?? []);
}

/**
 * Sends all changes in parallel. If a response is empty or lost, the refetched list shows whether
 * they were made.
 */
async function changeAll(
  products: SavedProduct[],
  change: (product: SavedProduct) => Promise<unknown>,
  getCondition: (sku: string) => Condition,
) {
  const { error } = await localLocks.runExclusive(SCOPE, () =>
    toResult(async () => {
      const outcomes = await Promise.allSettled(products.map(change));
      const failed = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failed) throw failed.reason;
      if (!outcomes.every((outcome) => 'value' in outcome && outcome.value))
        throw new Error('The response had no wishlist');
    }, logError),
  );
  const wishlist = await getWishlist();
  const isApplied =
    !error || (wishlist.success && products.every(({ _id }) => getCondition(_id)(wishlist.data)));
  return { success: isApplied, error: isApplied ? null : error };
}
