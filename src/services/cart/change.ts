import type { TadaDocumentNode } from 'gql.tada';

import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { cartGraphql } from '#/core/graphql';
import { queryClient } from '#/core/queryClient';
import { getQueryKeys } from '#/core/queryKeys';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { localLocks } from '#/platform/locks/localLocks';

import { KorvaGraphqlClient } from '../clients/cart';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { toResult } from '../clients/result';
import { isTechnicalError } from '../clients/technicalErrors';
import { clearCurrentCartData, createSessionCheck } from '../session';
import { confirmMutationResult } from '../confirmMutation';
import { applyCartUpdate } from './applyCartUpdate';
import { toSnapshot } from './lastSeenCart';

/** Identifies a guest’s cart. Null for customers, whose cart is found by their access token. */
export function getCurrentCartToken(): string | null {
  const { authToken, guestToken } = store.getState().auth;
  return authToken ? null : guestToken || null;
}

/** Used for queries as well: some of them change the cart. */
export const sendCartRequest = <Data, Variables>(
  document: TadaDocumentNode<Data, Variables>,
  variables: Variables,
) => KorvaGraphqlClient.request(document, variables);

const SCOPE = 'cart';
let changeCount = 0;

/**
 * Runs changes one after another, as simultaneous first adds would create two carts. `change` must
 * not await another queued change, which would never start.
 */
export function enqueueCartChange<Result>(change: () => Promise<Result>): Promise<Result> {
  changeCount += 1;
  return localLocks.runExclusive(SCOPE, async () => {
    const { cartData } = store.getState().cart;
    const result = await change();
    replacedCarts.set(toKey(cartData), Date.now());
    replacedCarts.delete(toKey(store.getState().cart.cartData));
    return result;
  });
}

/** The displayed carts from before each change, with its time. */
const replacedCarts = new Map<string, number>();
const toKey = (cart: Partial<CartOutput>) => JSON.stringify(toSnapshot(cart));

const MAX_DELAY_MS = 30_000;

/**
 * The service may return a cart without its last change for some seconds. The next change is then based
 * on the displayed cart. Later, the cart may have been changed back on another device.
 */
export function skipStaleCart(cart: CartOutput): CartOutput {
  const { cartData } = store.getState().cart;
  const replacedAt = replacedCarts.get(toKey(cart)) ?? 0;
  const isStale = cart._id === cartData._id && Date.now() - replacedAt < MAX_DELAY_MS;
  return isStale ? (cartData as CartOutput) : cart;
}

type ErrorHandler = (failure: unknown) => void;

/**
 * Sends a change and stores the returned cart. After a failure the cart is refreshed, as it may
 * have changed on another device. If only the response was lost, `isApplied` detects that in the
 * cart.
 */
export async function changeCart(
  sendRequest: (cartToken: string | null) => Promise<CartOutput | null>,
  onError?: ErrorHandler,
  isApplied?: (cart: CartOutput) => boolean,
) {
  const sendChange = async (cartToken: string | null) =>
    (await sendRequest(cartToken)) ?? fetchChangedCart(isApplied);
  const result = await toResult(
    () =>
      enqueueCartChange(() => fetchIntoStore(() => withCurrentCart(sendChange), applyCartUpdate)),
    onError,
  );
  const refreshed = result.success ? undefined : refreshCart();
  return isApplied && refreshed
    ? confirmMutationResult(result, () => refreshed, isApplied)
    : result;
}

/** Fetches and stores the cart. Changes aren’t queued behind it. */
export const refreshCart = (onError?: ErrorHandler) =>
  toResult(
    () =>
      queryClient.fetchQuery({
        queryKey: getQueryKeys().cart,
        queryFn: () => fetchIntoStore(fetchSettledCart, applyCartUpdate),
      }),
    onError,
  );

/** For changes whose response has no cart. */
async function fetchChangedCart(isApplied = (_cart: CartOutput) => true) {
  const cart = await fetchCurrentCart();
  return cart && isApplied(cart) ? cart : null;
}

export const EMPTY_CART = {} as CartOutput;

/** Waits for queued changes, and starts over if another one is queued in the meantime. */
async function fetchSettledCart(): Promise<CartOutput> {
  const initialCount = changeCount;
  await localLocks.runExclusive(SCOPE, async () => {});
  if (initialCount !== changeCount) return fetchSettledCart();
  const cart = (await fetchCurrentCart()) ?? EMPTY_CART;
  return initialCount === changeCount ? cart : fetchSettledCart();
}

/**
 * Fetches the cart, which may have changed on another device or in another tab. Customers without a
 * cart get an empty response or an error. If a cart is displayed, that’s only trusted the second time.
 */
export async function fetchCurrentCart() {
  const isDisplayed = !!store.getState().cart.cartData._id;
  if (!isDisplayed) return withCurrentCart(fetchCart);
  const hasNoCart = (failure: unknown) =>
    isCartMissing(failure as Error) && !!store.getState().auth.authToken;
  const cart = await withCurrentCart(fetchCart).catch((failure) => {
    if (!hasNoCart(failure)) throw failure;
  });
  if (cart) return cart;
  const isCurrentSession = createSessionCheck();
  return withCurrentCart(fetchCart).catch((failure) => {
    if (hasNoCart(failure) && isCurrentSession()) applyCartUpdate(EMPTY_CART);
    throw failure;
  });
}

/** The displayed cart if that fails, as the change that needs it may still succeed. */
export async function fetchCurrentOrDisplayedCart(): Promise<Partial<CartOutput>> {
  const cart = await fetchCurrentCart().catch(() => null);
  return cart ? skipStaleCart(cart) : store.getState().cart.cartData;
}

export const fetchCart = async (cartToken: string | null) =>
  (await sendCartRequest(VIEW_CART, { cartToken })).viewCart;

/** Clears the current cart if the service responds that it no longer exists. */
async function withCurrentCart<Result>(send: (cartToken: string | null) => Promise<Result>) {
  const isCurrentSession = createSessionCheck();
  try {
    return await send(getCurrentCartToken());
  } catch (failure) {
    if (isCurrentSession() && isCartNotFound(failure as Error)) clearCurrentCartData();
    throw failure;
  }
}

export const isCartNotFound = ({ message }: { message: string }) =>
  message.includes(NO_ACTIVE_CART);

/**
 * Customers without a cart may get an error in their language. One that doesn’t mention a cart may be
 * temporary.
 */
export const isCartMissing = ({ message }: { message: string }) =>
  /cart|basket|سل[ةت]|عرب[ةت]/i.test(message) && !isTechnicalError(message);

const VIEW_CART = cartGraphql(
  `query VIEW_CART($cartToken: String) {
    viewCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

export const fetchCartWithErrors = (cartToken: string | null) =>
  KorvaGraphqlClient.requestWithErrors(VIEW_CART, { cartToken });
