import type { InstallmentIssuer, InstallmentPlan } from '#/core/records/payments';
import type { RootStackRoutes } from '#/core/routes';
import type { HostedPaymentCode } from '#/services/payments/paymentPage';
import type { PaymentResult } from '#/services/payments/paymentResult';

/**
 * Places the order with payment details. Returns its token, or undefined after showing an error.
 */
export type PlaceOrder = (additionalInfo?: AdditionalInfo) => Promise<string | undefined>;

export interface AdditionalInfo {
  /** Masked number. Its first six digits identify the bank. */
  cardNumber?: string;
}

type Page = RootStackRoutes['CreateSummary'];

/** What happens after placing an order. */
export type ChargeResult =
  | PaymentResult
  /** There’s nothing to pay online. */
  | { status: 'placed' }
  | { status: 'redirect'; page: Page };

/** A card that can be charged. Only the provider has its full number. */
export interface TokenizedCard {
  token: string;
  /** Masked except for the first six and last four digits. */
  number?: string;
  /** "2709" */
  expiry?: string;
  /** Required for each payment with a saved card. */
  cvv?: string;
  isSaved?: boolean;
  /** Save the card for later payments. */
  shouldSave?: boolean;
  installments?: InstallmentDetails;
}

/** The card’s bank, if it offers instalments, and the selected plan. */
export interface InstallmentDetails {
  issuer: InstallmentIssuer;
  plan?: InstallmentPlan;
}

export type SelectedPlan = Required<InstallmentDetails>;

/** Tokenises the card. Returns undefined after showing an error. */
export type GetCard = () => Promise<TokenizedCard | undefined>;

/** Passed to the form of the selected payment method. */
export interface PaymentPanelProps {
  code: string;
  canPlaceOrder: boolean;
  isPlacing: boolean;
  placeOrder: (getCard: GetCard) => void;
  /** Makes the "Place order" button submit this form. Returns a function to undo that. */
  registerForm: (submit: () => void) => () => void;
}

export type CardFormProps = Pick<PaymentPanelProps, 'placeOrder' | 'registerForm'>;

/** Passed to the button that replaces "Place order". */
export interface PaymentButtonProps {
  canPlaceOrder: boolean;
  isPlacing: boolean;
  onPress: () => void;
}

/**
 * Places and charges an order. Cards are tokenised first, while provider pages open afterwards.
 * Returns undefined if no order was placed.
 */
export type Pay = (placeOrder: PlaceOrder, getCard?: GetCard) => Promise<ChargeResult | undefined>;

/** For cash on delivery and orders with nothing left to pay. */
export const placeWithoutPayment: Pay = async (placeOrder) =>
  (await placeOrder()) ? { status: 'placed' } : undefined;

export const payOnHostedPage =
  (paymentCode: HostedPaymentCode): Pay =>
  async (placeOrder) => {
    const orderToken = await placeOrder();
    return orderToken ? { status: 'redirect', page: { paymentCode, orderToken } } : undefined;
  };
