import { isWebPage } from '#/platform/links';
import { getGatewaySettings } from '#/services/payments/gateway';
import { isTapPayment } from '#/services/payments/paymentPage';

/** The result reported by the provider’s redirect. The order service verifies it. */
export interface PaymentRedirect {
  errorMessage?: string;
  failureCode?: string;
  /** The provider’s ID for the payment. */
  transactionId?: string;
  isCancelled?: boolean;
}

/**
 * Returns the result once the provider redirects to an end URL, or undefined while the payment
 * continues.
 */
export function parsePaymentRedirect(
  address: string,
  paymentCode: string,
): PaymentRedirect | undefined {
  if (!isWebPage(address)) return undefined;
  const { pathname, search, searchParams } = new URL(address);
  const hasEnded = isTapPayment(paymentCode)
    ? ['success', 'failure'].includes(searchParams.get('status') ?? '')
    : getEndMarkers(paymentCode).some((marker) => {
        // A bank’s page may contain the return URL in its query.
        const index = (pathname + search).indexOf(marker);
        return index >= 0 && index < pathname.length;
      });
  if (!hasEnded) return undefined;
  return {
    errorMessage: searchParams.get('message') ?? searchParams.get('msg') ?? undefined,
    failureCode: searchParams.get('status') ?? undefined,
    transactionId: searchParams.get('id') ?? undefined,
  };
}

function getEndMarkers(paymentCode: string): string[] {
  const settings = getGatewaySettings();
  if (paymentCode === 'oman_net') return [settings.omanNetSuccessUrl, settings.omanNetFailureUrl];
  if (paymentCode === 'benefit') return [settings.benefitSuccessUrl, settings.benefitFailureUrl];
  return ['order/success', 'order/failure'];
}
