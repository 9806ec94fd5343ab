import type { TadaDocumentNode } from 'gql.tada';

import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { customerBearer } from '../clients/headers';
import { createQueue } from '../clients/queue';
import { Refusal, resultOf, type ResultRecord } from '../clients/result';
import { rememberSession } from '../clients/session';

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

type Report = (failure: unknown) => void;
type Ask = (cartToken: string | null) => Promise<CartOutput | null>;

/** Asks for a change and shows the cart that comes back. */
export async function changeCart(ask: Ask, report?: Report) {
  const result = await showCart(ask, report);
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
  showCart(
    async (cartToken) => (await askCart(VIEW_CART, { cartToken })).viewCart,
    report,
    `cart of ${customerBearer()}`,
  );

const showCart = (
  ask: Ask,
  report?: Report,
  question?: string,
): Promise<ResultRecord<CartOutput>> =>
  inTurn(
    () =>
      resultOf(async () => {
        const isCurrentSession = rememberSession();
        const cart = await ask(currentCartToken());
        if (!cart) throw new Refusal();
        if (isCurrentSession()) store.dispatch(setCartData(cart));
        return cart;
      }, report),
    question,
  );
