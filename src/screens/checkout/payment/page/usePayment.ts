import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type EventName, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_PAYMENT_PROCESSING } from '#/core/constants/screens';
import { goBack, useParams } from '#/core/routes';
import type { WebViewState } from '#/platform/webView';
import { reportPaymentFailure } from '#/screens/cart/reportPaymentFailure';
import { resolvePayment } from '#/screens/cart/resolvePayment';
import { logCustomerPaymentJourney } from '#/services/payments/journey';
import { initiatePayment } from '#/services/payments/paymentPage';
import type { PaymentResult } from '#/services/payments/paymentResult';
import { parseReturnUrl } from '#/services/payments/returnUrl';

/** Debounces redirects. Of several return URLs, the last one counts. */
const REDIRECT_DEBOUNCE = 500;

/**
 * How long the return page may take to load. Its request can confirm the payment to the retailer, and iOS reports the
 * URL before sending it.
 */
const RETURN_PAGE_TIMEOUT = 5000;

/** Opens the payment page and settles the payment on its first result. */
export function usePayment() {
  const payment = useParams<'CreateSummary'>();
  const { paymentCode, orderToken } = payment;
  const [page, setPage] = useState<string>();
  const [step, setStep] = useState<'loading' | 'open' | 'failed' | 'settling' | 'finished'>(
    'loading',
  );
  const result = useRef<PaymentResult>(undefined);
  const currentUrl = useRef<string>(undefined);
  const hasFinished = useRef(false);
  const hasReloaded = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  async function finish(finalResult: PaymentResult) {
    if (hasFinished.current) return;
    hasFinished.current = true;
    clearTimeout(timer.current);
    setPage(undefined);
    setStep('settling');
    const status = await resolvePayment(orderToken, finalResult);
    if (status === 'unpaid') reportPaymentFailure(paymentCode, finalResult);
    // The confirmation is already open if the order is paid.
    setStep(status === 'paid' ? 'open' : 'finished');
  }

  // A notification may have opened another screen.
  const canGoBack = useIsFocused() && step === 'finished';
  useEffect(() => {
    if (canGoBack) goBack();
  }, [canGoBack]);

  function handleNavigation({ url: address }: WebViewState) {
    if (hasFinished.current) return;
    const redirect = parseReturnUrl(address, paymentCode);
    // The provider may reject a second payment of the same order.
    if (hasReloaded.current && redirect?.status === 'failure') redirect.status = 'unknown';
    // The return page is reported again when it has loaded, and may change its URL.
    if (result.current && (!redirect || address === currentUrl.current)) return;
    currentUrl.current = address;
    if (redirect) {
      result.current = redirect;
      setStep('settling');
    }
    evaluateAfter(redirect ? RETURN_PAGE_TIMEOUT : REDIRECT_DEBOUNCE);
  }

  function evaluateAfter(delay: number) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      logCustomerPaymentJourney(currentUrl.current, { paymentCode });
      if (result.current) void finish(result.current);
    }, delay);
  }

  const handleReload = () => void (hasReloaded.current = true);

  useEffect(() => reportScreen(EVENT_NAME_SCREEN_VIEW, 'Payment', { paymentCode }), [paymentCode]);

  function handleLoadEnd() {
    if (result.current) evaluateAfter(REDIRECT_DEBOUNCE);
    setStep((current) => (current === 'loading' ? 'open' : current));
    reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, 'Payment', { paymentCode });
  }

  const isSettling = step === 'settling';
  useEffect(() => {
    if (!isSettling) return undefined;
    const report = (eventName: EventName) =>
      reportScreen(eventName, SCREEN_NAME_PAYMENT_PROCESSING, { paymentCode });
    report(EVENT_NAME_SCREEN_VIEW);
    return () => report(EVENT_NAME_SCREEN_VIEW_COMPLETE);
  }, [isSettling, paymentCode]);

  const loadPage = useEffectEvent(() => initiatePayment(payment));
  const handlePage = useEffectEvent((pageOrResult: string | PaymentResult) => {
    if (typeof pageOrResult === 'string') setPage(pageOrResult);
    else void finish(pageOrResult);
  });
  useEffect(() => void loadPage().then(handlePage), []);

  return {
    page,
    step,
    handleNavigation,
    handleLoadEnd,
    /** The customer may have paid before, so a page that doesn’t load isn’t a failure. */
    handleLoadError: () => {
      if (!result.current) setStep('failed');
    },
    handleReload,
    retry() {
      handleReload();
      setStep('loading');
    },
    cancel: () => void finish({ status: 'cancelled' }),
  };
}
