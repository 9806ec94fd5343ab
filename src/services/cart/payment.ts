import { PAYMENT_TYPE_FREE, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { cartGraphql } from '#/core/graphql';
import { loadChunk } from '#/core/loadChunk';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';

import { logErrorAs } from '../clients/result';
import { sendCartRequest, changeCart } from './change';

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
      const result = await sendCartRequest(SET_PAYMENT_METHOD_TO_CART, {
        paymentMethodCode,
        cartToken,
      });
      return result.setPaymentMethodToCart;
    },
    logErrorAs('SET_PAYMENT_METHOD_TO_CART', { paymentMethodCode }),
    // The free method may not be saved.
    ({ paymentMethod }) =>
      paymentMethodCode === PAYMENT_TYPE_FREE || paymentMethod?.code === paymentMethodCode,
  );
  if (result.success && paymentMethodCode === PAYMENT_TYPE_PAYFORT && installmentsAvailable) {
    const { grandTotal } = result.data;
    void loadChunk(() => import('../payments/installments'))
      .then(({ loadInstallments }) => loadInstallments(grandTotal ?? 0))
      .catch(logError);
  }
  return result;
}
