import type { TadaDocumentNode } from 'gql.tada';

import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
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

/** Asks for a change, or for the cart as it is, and shows the cart that comes back. */
export const changeCart = (
  ask: (cartToken: string | null) => Promise<CartOutput | null>,
  report?: (failure: unknown) => void,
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
