import type { RootStackRoutes } from '#/core/routes';

/**
 * Places the order, together with what the payment adds to it. Gives its token; nothing when it was
 * refused, which the shopper has read by then.
 */
export type PlaceOrder = (additionalInfo?: object) => Promise<string | undefined>;

/** How paying for a placed order went. After a failure its goods are back in the cart. */
export type Outcome =
  | { end: 'paid' }
  | { end: 'onPage'; page: RootStackRoutes['CreateSummary'] }
  | { end: 'failed'; message: string };

/**
 * Everything between the press of the button and the outcome: a card wants its token before the order
 * is placed, a provider's page comes after it. Gives nothing when no order was placed.
 */
export type Pay = (place: PlaceOrder) => Promise<Outcome | undefined>;

/** For money that changes hands at the door, or not at all. */
export const withoutPaying: Pay = async (place) => ((await place()) ? { end: 'paid' } : undefined);
