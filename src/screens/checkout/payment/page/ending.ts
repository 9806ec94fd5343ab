import { isWebPage } from '#/platform/links';
import { gatewaySettings } from '#/services/payments/gateway';
import { isTap } from '#/services/payments/paymentPage';

/** How a payment seems to have ended. That proves nothing: the order service knows. */
export interface Ending {
  /** What the provider said against it. */
  problem?: string;
  failureCode?: string;
  /** Under which the provider knows the payment. */
  transactionId?: string;
  /** The shopper gave up. */
  isCancelled?: boolean;
}

/** Reads how a payment ended from the address that its pages have come to; nothing while it goes on. */
export function readEnding(address: string, paymentCode: string): Ending | undefined {
  if (!isWebPage(address)) return undefined;
  const { pathname, search, searchParams } = new URL(address);
  const hasEnded = isTap(paymentCode)
    ? ['success', 'failure'].includes(searchParams.get('status') ?? '')
    : marksOf(paymentCode).some((mark) => {
        // A bank's page may carry the way back in its query.
        const place = (pathname + search).indexOf(mark);
        return place >= 0 && place < pathname.length;
      });
  if (!hasEnded) return undefined;
  return {
    problem: searchParams.get('message') ?? searchParams.get('msg') ?? undefined,
    failureCode: searchParams.get('status') ?? undefined,
    transactionId: searchParams.get('id') ?? undefined,
  };
}

function marksOf(paymentCode: string): string[] {
  const settings = gatewaySettings();
  if (paymentCode === 'oman_net') return [settings.omanNetSuccessUrl, settings.omanNetFailureUrl];
  if (paymentCode === 'benefit') return [settings.benefitSuccessUrl, settings.benefitFailureUrl];
  return ['order/success', 'order/failure'];
}
