import type { InstallmentIssuer, InstallmentPlan } from '#/core/records/payments';
import type { RootStackRoutes } from '#/core/routes';
import type { HostedPaymentCode } from '#/services/payments/paymentPage';

/**
 * Places the order, together with what the payment adds to it. Gives its token; nothing when it was
 * refused, which the shopper has read by then.
 */
export type PlaceOrder = (additionalInfo?: AdditionalInfo) => Promise<string | undefined>;

export interface AdditionalInfo {
  /** Of the card that pays; its bank is known by the first six digits. */
  cardNumber?: string;
}

type Page = RootStackRoutes['CreateSummary'];

/**
 * How paying for a placed order went, as far as the app can tell. Only "paid" is taken at its word:
 * otherwise the order service is asked, and what is not paid comes back into the cart.
 */
export type ChargeResult =
  | { end: 'paid' }
  | { end: 'onPage'; page: Page }
  | {
      end: 'failed' | 'unsure';
      message?: string;
      /** Under which the provider knows the payment. */
      transactionId?: string;
    };

/** A card as it can be charged. Only the card provider knows its whole number. */
export interface TokenizedCard {
  token: string;
  /** All but the first six and the last four digits are hidden. */
  number?: string;
  /** "2709" */
  expiry?: string;
  /** Asked for each payment with a saved card. */
  cvv?: string;
  isSaved?: boolean;
  /** To be saved for the next time. */
  shouldSave?: boolean;
  installments?: ChosenPlan;
}

export interface ChosenPlan {
  issuer: InstallmentIssuer;
  plan: InstallmentPlan;
}

/** Turns what was typed into a card that can be charged; gives nothing when that was refused. */
export type GetCard = () => Promise<TokenizedCard | undefined>;

/**
 * Everything between the press of the button and the outcome: a card wants its token before the order
 * is placed, a provider's page comes after it. Gives nothing when no order was placed.
 */
export type Pay = (place: PlaceOrder, getCard?: GetCard) => Promise<ChargeResult | undefined>;

/** For money that changes hands at the door, or not at all. */
export const placeWithoutPayment: Pay = async (place) =>
  (await place()) ? { end: 'paid' } : undefined;

/** For providers with a page of their own. */
export const payOnHostedPage =
  (paymentCode: HostedPaymentCode): Pay =>
  async (place) => {
    const orderToken = await place();
    return orderToken ? { end: 'onPage', page: { paymentCode, orderToken } } : undefined;
  };
