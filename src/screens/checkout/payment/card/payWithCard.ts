import { PAYMENT_TYPE_CHECKOUT, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { store } from '#/core/store';
import { makePayfortPurchase } from '#/services/payments/cards';
import { getGatewaySettings } from '#/services/payments/gateway';
import { toFailedCharge } from '#/services/payments/paymentResult';

import type { TokenizedCard, Pay } from '../pay';
import { type ReportedMethod, reportCardFailure } from '../analytics';

/**
 * Charges a card through the gateway, which may require 3-D Secure. Failures are reported for
 * `reportedMethod`.
 */
export const createCardPayment =
  (reportedMethod?: ReportedMethod): Pay =>
  async (placeOrder, getCard) => {
    const card = await getCard?.();
    const orderToken = card && (await placeOrder(getOrderCardInfo(card)));
    if (!orderToken) return undefined;

    const { data: response, error } = await makePayfortPurchase({
      orderToken,
      cardToken: card.token,
      cvv: card.cvv,
      ...(card.isSaved && { isSavedCard: true }),
      ...(card.shouldSave && { remember_me: 'YES' }),
      ...(card.installments?.plan && {
        installments: 'HOSTED',
        issuer_code: card.installments.issuer.issuer_code,
        plan_code: card.installments.plan.plan_code,
      }),
    });
    if (error) {
      reportCardFailure('purchase', undefined, error.message, reportedMethod);
      return toFailedCharge(error);
    }
    const status = String(response.status);
    const message = response.response_message;
    if (!getGatewaySettings().payfortPurchaseResponseCodes.includes(status)) {
      reportCardFailure('purchase', status, message, reportedMethod);
      return { status: 'failure', message };
    }
    const threeDSecureUrl = response['3ds_url'];
    if (!threeDSecureUrl || threeDSecureUrl.toLowerCase() === 'null') return { status: 'success' };
    const page = { paymentCode: PAYMENT_TYPE_PAYFORT, orderToken, threeDSecureUrl };
    return { status: 'redirect', page };
  };

export const payWithCard = createCardPayment();

/** The second provider charges the token when its payment page opens. */
export const payWithProviderCard: Pay = async (placeOrder, getCard) => {
  const card = await getCard?.();
  const orderToken = card && (await placeOrder());
  if (!orderToken) return undefined;
  const page = {
    paymentCode: PAYMENT_TYPE_CHECKOUT,
    orderToken,
    checkoutPaymentToken: card.token,
  };
  return { status: 'redirect', page };
};

/** The card details that are saved with the order. */
function getOrderCardInfo({ installments, ...card }: TokenizedCard) {
  const { issuer_code, issuer_name_ar, issuer_name_en } = installments?.issuer ?? {};
  const isArabic = store.getState().auth.language === 'ar';
  return {
    ...installments?.plan,
    issuer_code,
    bankName: isArabic ? issuer_name_ar : issuer_name_en,
    cardNumber: card.number,
    ...((card.isSaved || card.shouldSave) && {
      cardInfo: {
        cardNo: card.number,
        cardToken: card.token,
        cardExpiry: card.expiry,
        remember_me: card.isSaved ? '' : 'YES',
        isSavedCard: !!card.isSaved,
      },
    }),
  };
}
