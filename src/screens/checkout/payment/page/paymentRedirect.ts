import { isWebPage } from '#/platform/links';
import { getGatewaySettings } from '#/services/payments/gateway';
import { isTapPayment } from '#/services/payments/paymentPage';
import { parseProviderResult, type ProviderResult } from '#/services/payments/providerResult';

/**
 * Returns the result once the provider redirects to an end URL, or undefined while the payment
 * continues.
 */
export function parsePaymentRedirect(
  address: string,
  paymentCode: string,
): ProviderResult | undefined {
  if (!isWebPage(address)) return undefined;
  const url = new URL(address);
  const { pathname, search, searchParams } = url;
  const hasEnded = isTapPayment(paymentCode)
    ? ['success', 'failure'].includes(searchParams.get('status') ?? '')
    : getEndMarkers(paymentCode).some((marker) => {
        // A bank’s page may contain the return URL in its query.
        const index = (pathname + search).indexOf(marker);
        return index >= 0 && index < pathname.length;
      });
  return hasEnded ? parseProviderResult(url) : undefined;
}

function getEndMarkers(paymentCode: string): string[] {
  const settings = getGatewaySettings();
  if (paymentCode === 'oman_net') return [settings.omanNetSuccessUrl, settings.omanNetFailureUrl];
  if (paymentCode === 'benefit') return [settings.benefitSuccessUrl, settings.benefitFailureUrl];
  return ['order/success', 'order/failure'];
}
