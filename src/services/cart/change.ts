import type { TadaDocumentNode } from 'gql.tada';

import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { customerBearer } from '../clients/headers';
import { createKeeper } from '../clients/keeper';
import { createQueue } from '../clients/queue';

/** Calls to the cart run one after the other. Otherwise two first adds would make two carts. */
export const inTurn = createQueue();

/** A guest's cart goes by its id; a customer's is found by who asks. */
export function currentCartToken(): string | null {
  const { authToken, guestToken } = store.getState().auth;
  return authToken ? null : guestToken || null;
}

/** Some queries of this service change the cart, so none is answered from the cache. */
export const askCart = <Data, Variables>(
  document: TadaDocumentNode<Data, Variables>,
  variables: Variables,
) => KorvaGraphqlClient.request(document, variables, 'no-cache');

const keepCart = createKeeper(inTurn, (cart: CartOutput) => store.dispatch(setCartData(cart)));

type Report = (failure: unknown) => void;

/** Asks for a change and shows the cart that comes back. */
export async function changeCart(
  ask: (cartToken: string | null) => Promise<CartOutput | null>,
  report?: Report,
) {
  const result = await keepCart(() => ask(currentCartToken()), report);
  // Without an answer the change may have been made all the same: the cart itself tells.
  if (!result.success && !result.error.message) void currentCart();
  return result;
}

const VIEW_CART = cartGraphql(
  `query VIEW_CART($cartToken: String) {
    viewCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

export const askForCart = (cartToken: string | null) =>
  KorvaGraphqlClient.requestWithErrors(VIEW_CART, { cartToken });

/** Asks for the cart as it is; who asks while another waits for it gets the same answer. */
export const currentCart = (report?: Report) =>
  keepCart(
    async () => (await askCart(VIEW_CART, { cartToken: currentCartToken() })).viewCart,
    report,
    `cart of ${customerBearer()}`,
  );
