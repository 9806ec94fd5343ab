import { isWebPage } from '#/platform/links';
import { getGatewaySettings } from '#/services/payments/gateway';
import { isTapPayment } from '#/services/payments/paymentPage';

/** How a payment seems to have ended. That proves nothing: the order service knows. */
export interface PaymentRedirect {
  /** What the provider said against it. */
  errorMessage?: string;
  failureCode?: string;
  /** Under which the provider knows the payment. */
  transactionId?: string;
  /** The shopper gave up. */
  isCancelled?: boolean;
}

/** Reads how a payment ended from the address that its pages have come to; nothing while it goes on. */
export function parsePaymentRedirect(
  address: string,
  paymentCode: string,
): PaymentRedirect | undefined {
  if (!isWebPage(address)) return undefined;
  const { pathname, search, searchParams } = new URL(address);
  const hasEnded = isTapPayment(paymentCode)
    ? ['success', 'failure'].includes(searchParams.get('status') ?? '')
    : marksOf(paymentCode).some((mark) => {
        // A bank's page may carry the way back in its query.
        const place = (pathname + search).indexOf(mark);
        return place >= 0 && place < pathname.length;
      });
  if (!hasEnded) return undefined;
  return {
    errorMessage: searchParams.get('message') ?? searchParams.get('msg') ?? undefined,
    failureCode: searchParams.get('status') ?? undefined,
    transactionId: searchParams.get('id') ?? undefined,
  };
}

function marksOf(paymentCode: string): string[] {
  const settings = getGatewaySettings();
  if (paymentCode === 'oman_net') return [settings.omanNetSuccessUrl, settings.omanNetFailureUrl];
  if (paymentCode === 'benefit') return [settings.benefitSuccessUrl, settings.benefitFailureUrl];
  return ['order/success', 'order/failure'];
}
