import { reportClick } from '#/core/analytics';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { applePay } from '#/platform/applePay';
import { finalPayWithApplePay, initiateApplePay } from '#/services/payments/applePay';

import type { Pay } from '../pay';

/** The shopper allows the payment first; the money is taken once there is an order. */
export const payWithApplePay: Pay = async (place) => {
  const { cartData } = store.getState().cart;
  const { data: allowed, error } = await initiateApplePay(cartData);
  if (error) return void errorToast(error.message);
  if (!allowed) return void reportClick('apple_pay_closed');
  try {
    const orderToken = await place(allowed);
    if (!orderToken) return undefined;
    const { data } = await finalPayWithApplePay(cartData, orderToken);
    return { end: 'unsure', transactionId: data?.fort_id };
  } finally {
    await applePay.cancel();
  }
};
