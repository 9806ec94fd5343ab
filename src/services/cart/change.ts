import type { TadaDocumentNode } from 'gql.tada';

import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { KorvaGraphqlClient } from '../clients/cart';
import { createStoreQuery } from '../clients/storeQuery';
import { createQueue } from '../clients/queue';
import { clearCurrentCartData, createSessionCheck } from '../session';
import { confirmMutationResult } from '../confirmMutation';
import { applyCartUpdate } from './cartUpdate';

/** A guest's cart goes by its id; a customer's is found by who asks. */
export function getCurrentCartToken(): string | null {
  const { authToken, guestToken } = store.getState().auth;
  return authToken ? null : guestToken || null;
}

/** Some queries of this service change the cart. */
export const sendCartRequest = <Data, Variables>(
  document: TadaDocumentNode<Data, Variables>,
  variables: Variables,
) => KorvaGraphqlClient.request(document, variables);

const changes = createQueue();
let changeCount = 0;

/**
 * Changes run one after the other. Otherwise two first adds would make two carts. The work must not
 * wait for another action of the cart: that one would wait for the work.
 */
export function enqueueCartChange<Result>(work: () => Promise<Result>): Promise<Result> {
  changeCount += 1;
  return changes(work);
}

type Report = (failure: unknown) => void;
const keepChanged = createStoreQuery({ save: applyCartUpdate, order: enqueueCartChange });
const keepSeen = createStoreQuery({ save: applyCartUpdate, order: 'latest' });

/**
 * Asks for a change and shows the cart that comes back. What is refused may no longer fit a cart that
 * has changed elsewhere: the shopper sees it as it is. Without an answer the change may have been made
 * all the same: the cart itself tells, to callers that know what to look for.
 */
export async function changeCart(
  sendRequest: (cartToken: string | null) => Promise<CartOutput | null>,
  onError?: Report,
  isApplied?: (cart: CartOutput) => boolean,
) {
  // Answered with nothing, it is the cart that tells.
  const askOrLook = async (cartToken: string | null) =>
    (await sendRequest(cartToken)) ?? madeCart(isApplied);
  const result = await keepChanged(() => ofCurrentCart(askOrLook), onError);
  const seen = result.success ? undefined : refreshCart();
  return isApplied && seen ? confirmMutationResult(result, () => seen, isApplied) : result;
}

/** Asks for the cart as it is. No change waits for the answer. */
export const refreshCart = (onError?: Report) => keepSeen(look, onError, 'cart');

async function madeCart(isMade = (_cart: CartOutput) => true) {
  const cart = await fetchCurrentCart();
  return cart && isMade(cart) ? cart : null;
}

/** What a shopper has who has chosen nothing yet. */
export const EMPTY_CART = {} as CartOutput;

async function look(): Promise<CartOutput> {
  const seenChanges = changeCount;
  await changes(async () => {});
  if (seenChanges !== changeCount) return look();
  const cart = (await fetchCurrentCart()) ?? EMPTY_CART;
  // What was changed meanwhile may be missing here.
  return seenChanges === changeCount ? cart : look();
}

/**
 * The cart as its service has it: other devices and tabs change it, too. Where one is shown, a single
 * answer without any does not mean that there is none.
 */
export async function fetchCurrentCart() {
  const isShown = !!store.getState().cart.cartData._id;
  return (await ofCurrentCart(view)) ?? (isShown ? ofCurrentCart(view) : null);
}

const view = async (cartToken: string | null) =>
  (await sendCartRequest(VIEW_CART, { cartToken })).viewCart;

/** A cart that its service no longer knows is forgotten. */
async function ofCurrentCart<Answer>(ask: (cartToken: string | null) => Promise<Answer>) {
  const isCurrentSession = createSessionCheck();
  try {
    return await ask(getCurrentCartToken());
  } catch (failure) {
    if (isCurrentSession() && isCartNotFound(failure as Error)) clearCurrentCartData();
    throw failure;
  }
}

export const isCartNotFound = ({ message }: { message: string }) =>
  message.includes(NO_ACTIVE_CART);

const VIEW_CART = cartGraphql(
  `query VIEW_CART($cartToken: String) {
    viewCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

export const fetchCartWithErrors = (cartToken: string | null) =>
  KorvaGraphqlClient.requestWithErrors(VIEW_CART, { cartToken });
