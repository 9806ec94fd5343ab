import { reportClick } from '#/core/analytics';
import { store } from '#/core/store';
import { finalPayWithApplePay, initiateApplePay } from '#/services/payments/applePay';

import type { Pay } from '../pay';

/** The shopper allows the payment first; the money is taken once there is an order. */
export const payByApple: Pay = async (place) => {
  const { cartData } = store.getState().cart;
  const allowed = await initiateApplePay(cartData);
  if (!allowed.success) return void reportClick('apple_pay_closed');
  const orderToken = await place(allowed.data);
  if (!orderToken) return undefined;
  await finalPayWithApplePay(cartData, orderToken);
  return { end: 'unsure' };
};
