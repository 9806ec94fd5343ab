import { PAYMENT_TYPE_CHECKOUT, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { store } from '#/core/store';
import { makePayfortPurchase } from '#/services/payments/cards';
import { getGatewaySettings } from '#/services/payments/gateway';

import type { TokenizedCard, Pay } from '../pay';
import { type PaidChoice, reportCardFailure } from '../analytics';

/**
 * Charges a card through the gateway. Its bank may ask the shopper first. When that fails, analytics
 * hears of the `choice` that was to be paid.
 */
export const cardPayment =
  (choice?: PaidChoice): Pay =>
  async (place, getCard) => {
    const card = await getCard?.();
    const orderToken = card && (await place(tellCard(card)));
    if (!orderToken) return undefined;

    const { data: answer } = await makePayfortPurchase({
      orderToken,
      cardToken: card.token,
      cvv: card.cvv,
      ...(card.isSaved && { isSavedCard: true }),
      ...(card.shouldSave && { remember_me: 'YES' }),
      ...(card.installments && {
        installments: 'HOSTED',
        issuer_code: card.installments.issuer.issuer_code,
        plan_code: card.installments.plan.plan_code,
      }),
    });
    const status = String(answer?.status);
    const message = answer?.response_message;
    if (!getGatewaySettings().payfortPurchaseResponseCodes.includes(status)) {
      reportCardFailure('purchase', status, message, choice);
      return { end: 'failed', message };
    }
    const threeDSecureUrl = answer?.['3ds_url'];
    if (!threeDSecureUrl || threeDSecureUrl.toLowerCase() === 'null') return { end: 'paid' };
    const page = { paymentCode: PAYMENT_TYPE_PAYFORT, orderToken, threeDSecureUrl };
    return { end: 'onPage', page };
  };

export const payWithCard = cardPayment();

/** The second provider charges its tokens when the payment page opens. */
export const payWithProviderCard: Pay = async (place, getCard) => {
  const card = await getCard?.();
  const orderToken = card && (await place());
  if (!orderToken) return undefined;
  const page = {
    paymentCode: PAYMENT_TYPE_CHECKOUT,
    orderToken,
    checkoutPaymentToken: card.token,
  };
  return { end: 'onPage', page };
};

/** What the order keeps of the card that pays it. */
function tellCard({ installments: instalments, ...card }: TokenizedCard) {
  const { issuer_code, issuer_name_ar, issuer_name_en } = instalments?.issuer ?? {};
  const isArabic = store.getState().auth.language === 'ar';
  return {
    ...instalments?.plan,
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
