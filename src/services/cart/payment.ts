import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setInstallments } from '#/core/store/checkout';

import { reported } from '../clients/result';
import { askCart, changeCart } from './change';

const SET_PAYMENT_METHOD_TO_CART = cartGraphql(
  `mutation Mutatation($paymentMethodCode: String!, $cartToken: String) {
    setPaymentMethodToCart(paymentMethodCode: $paymentMethodCode, cartToken: $cartToken) {
      ...cartOutput
    }
  }`,
  [cartOutput],
);

interface PaymentChoice {
  paymentMethodCode: string;
  installmentsAvailable?: boolean;
  /** Addresses of the payments gateway, where the settings name others than its own. */
  payfortSignatureEndpoint?: string;
  payfortGetInstallmentsApi?: string;
}

export async function setPaymentMethodToCart({
  paymentMethodCode,
  installmentsAvailable = true,
  ...gateway
}: PaymentChoice) {
  const result = await changeCart(
    async (cartToken) => {
      const answer = await askCart(SET_PAYMENT_METHOD_TO_CART, { paymentMethodCode, cartToken });
      return answer.setPaymentMethodToCart;
    },
    reported('SET_PAYMENT_METHOD_TO_CART', { paymentMethodCode }),
  );
  const canBeSplit = paymentMethodCode === PAYMENT_TYPE_PAYFORT && installmentsAvailable;
  if (result.success && canBeSplit) void loadInstallments(result.data.grandTotal ?? 0, gateway);
  return result;
}

/** The card form shows the plans when they come; nothing waits for them. */
async function loadInstallments(
  amount: number,
  gateway: Pick<PaymentChoice, 'payfortSignatureEndpoint' | 'payfortGetInstallmentsApi'>,
) {
  const { language, currency } = store.getState().auth;
  const { getPayfortInstallments } = await import('../payments/installments');
  const plans = await getPayfortInstallments({
    amount,
    language,
    currency: currency ?? 'AED',
    ...gateway,
  });
  const isCurrent = store.getState().cart.cartData.grandTotal === amount;
  if (plans.success && isCurrent) store.dispatch(setInstallments(plans.data));
}
