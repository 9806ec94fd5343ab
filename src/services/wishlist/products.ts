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

const SCOPE = 'wishlist';

type WishlistRequest = () => Promise<WishlistProduct[] | null | undefined>;

const runWishlistRequest = (request: WishlistRequest) =>
  localLocks.runExclusive(SCOPE, () =>
    fetchIntoStore(request, (products) => store.dispatch(setWishlistProductList(products))),
  );

const GET_WISHLIST = customerGraphql(
  `query GET_WISHLIST {
    getWishlist { products { ...wishlistProduct } }
  }`,
  [wishlistProduct],
);

export const fetchWishlist = () =>
  runWishlistRequest(async () => {
    const response = await BrivoGraphqlClient.request(GET_WISHLIST, {}).catch(ignoreEmptyListError);
    return response?.getWishlist?.products ?? [];
  });

export const getWishlist = () =>
  toResult(
    () => queryClient.fetchQuery({ queryKey: getQueryKeys().wishlist, queryFn: fetchWishlist }),
    logError,
  );

const ADD_TO_WISHLIST = customerGraphql(
  `mutation ADD_TO_WISHLIST($input: CreateWishlistInput!) {
    addToWishlist(input: $input) { message products { ...shortWishlistProduct } }
  }`,
  [shortWishlistProduct],
);

interface NewWishlistItem {
  sku: string;
  /** How the customer found the product, as JSON. */
  analytics?: string;
}

async function add(item: NewWishlistItem) {
  const input = { ...item, country: store.getState().auth.country };
  const { addToWishlist: response } = await BrivoGraphqlClient.request(ADD_TO_WISHLIST, { input });
  // Without a list in the response, the displayed one stays.
  return response && (response.products ?? store.getState().wishlist.wishlistProductList);
}

const DELETE_WISHLIST = customerGraphql(
  `mutation DELETE_WISHLIST($input: deleteWishlistInput!) {
    deleteWishlist(input: $input) { message products { ...shortWishlistProduct } }
  }`,
  [shortWishlistProduct],
);

const remove = async (_id: string) =>
  (await BrivoGraphqlClient.request(DELETE_WISHLIST, { input: { _id } })).deleteWishlist?.products;

/** Errors aren’t logged here: callers do that under their own operation names. */
export const addProductToWishlist = (productToAdd: NewWishlistItem) =>
  toResult(() => changeWishlist(() => add(productToAdd)));

export const removeSingleProductFromWishlist = (_id: string) =>
  toResult(() => changeWishlist(() => remove(_id)), logError);

/** Responses to changes lack some fields, such as `analytics`, so these are retained. */
const changeWishlist = (request: WishlistRequest) =>
  runWishlistRequest(async () => {
    const products = await request();
    const { wishlistProductList } = store.getState().wishlist;
    return products?.map((product) => ({
      ...wishlistProductList.find(({ _id }) => _id === product._id),
      ...product,
    }));
  });

type SavedProduct = Pick<WishlistProduct, '_id'>;

export const addMultipleProductToWishlist = (products: SavedProduct[]) =>
  changeAll(products, ({ _id }) => add({ sku: _id }));

export const removeAllProductsFromWishlist = (products: SavedProduct[]) =>
  changeAll(products, ({ _id }) => remove(_id));

/** Sends all changes at once. Their responses can arrive in any order, so the list is refetched. */
async function changeAll(
  products: SavedProduct[],
  change: (product: SavedProduct) => Promise<unknown>,
) {
  const results = await localLocks.runExclusive(SCOPE, () =>
    Promise.all(products.map((product) => toResult(() => change(product), logError))),
  );
  await getWishlist();
  return results.find(({ error }) => error) ?? { success: true, data: null, error: null };
}
