import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { cartGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';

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

export async function setPaymentMethodToCart({
  paymentMethodCode,
  installmentsAvailable = true,
}: {
  paymentMethodCode: string;
  installmentsAvailable?: boolean;
}) {
  const result = await changeCart(
    async (cartToken) => {
      const answer = await askCart(SET_PAYMENT_METHOD_TO_CART, { paymentMethodCode, cartToken });
      return answer.setPaymentMethodToCart;
    },
    reported('SET_PAYMENT_METHOD_TO_CART', { paymentMethodCode }),
  );
  if (result.success && paymentMethodCode === PAYMENT_TYPE_PAYFORT && installmentsAvailable) {
    const { loadInstallments } = await import('../payments/installments');
    void loadInstallments(result.data.grandTotal ?? 0);
  }
  return result;
}
