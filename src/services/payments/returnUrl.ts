import { isWebPage } from '#/platform/links';

import { getGatewaySettings } from './gateway';
import { isTapPayment } from './paymentPage';
import type { PaymentResult } from './paymentResult';

/** The result in the URL that a payment page has redirected to, or undefined while the payment continues. */
export function parseReturnUrl(address: string, paymentCode: string): PaymentResult | undefined {
  if (!isWebPage(address)) return undefined;
  const { success, failure } = getMarkers(paymentCode);
  const isReturn = (marker: string) => removeNestedUrls(address).includes(marker);
  const hasSucceeded = isReturn(success);
  if (!hasSucceeded && !failure.some(isReturn)) return undefined;
  const { searchParams } = new URL(address);
  return {
    status: hasSucceeded ? 'success' : 'failure',
    message: searchParams.get('message') ?? searchParams.get('msg') ?? undefined,
    failureCode: searchParams.get('status') ?? undefined,
    // Its name may have a prefix, such as "tap_id".
    transactionId: /id=([^&#]*)/.exec(address)?.[1],
  };
}

/** What a URL contains once the payment has ended. */
function getMarkers(paymentCode: string): { success: string; failure: string[] } {
  const settings = getGatewaySettings();
  if (isTapPayment(paymentCode)) return { success: 'status=success', failure: ['status=failure'] };
  if (paymentCode === 'oman_net') {
    const { omanNetSuccessUrl: success, omanNetFailureUrl } = settings;
    return { success, failure: ['status=failure', omanNetFailureUrl] };
  }
  if (paymentCode === 'benefit') {
    const { benefitSuccessUrl: success, benefitFailureUrl } = settings;
    return { success, failure: ['status=failure', benefitFailureUrl] };
  }
  return { success: 'order/success', failure: ['order/failure'] };
}

/** A bank’s page may contain the return URL as a parameter, which doesn’t end the payment. */
const removeNestedUrls = (address: string) => address.replace(/=(https?:|\/)[^&#]*/gi, '=');
