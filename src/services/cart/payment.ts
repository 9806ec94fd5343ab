import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { cartGraphql } from '#/core/graphql';
import { loadChunk } from '#/core/loadChunk';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs } from '../clients/result';
import { changeCart } from './change';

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
      const result = await KorvaGraphqlClient.request(SET_PAYMENT_METHOD_TO_CART, {
        paymentMethodCode,
        cartToken,
      });
      return result.setPaymentMethodToCart;
    },
    logErrorAs('SET_PAYMENT_METHOD_TO_CART', { paymentMethodCode }),
  );
  if (result.success && paymentMethodCode === PAYMENT_TYPE_PAYFORT && installmentsAvailable) {
    const { grandTotal } = result.data;
    void loadChunk(() => import('../payments/installments'))
      .then(({ loadInstallments }) => loadInstallments(grandTotal ?? 0))
      .catch(logError);
  }
  return result;
}
