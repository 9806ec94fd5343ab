import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type EventName, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_PAYMENT_PROCESSING } from '#/core/constants/screens';
import { goBack, createScreenCheck, useParams } from '#/core/routes';
import type { WebViewState } from '#/platform/webView';
import { reportPaymentFailure } from '#/screens/cart/reportPaymentFailure';
import { resolvePayment } from '#/screens/cart/resolvePayment';
import { logCustomerPaymentJourney } from '#/services/payments/journey';
import { getActivePayment } from '#/services/payments/pendingPayments';
import { initiatePayment } from '#/services/payments/paymentPage';
import type { ProviderResult } from '#/services/payments/providerResult';

import { parsePaymentRedirect } from './paymentRedirect';

/**
 * Debounces redirects. Of several end URLs, the last one counts. It also leaves time to send the
 * request, which iOS reports in advance.
 */
const REDIRECT_DEBOUNCE = 500;

/** Opens the payment page and settles the payment on its first result. */
export function usePayment() {
  const payment = useParams<'CreateSummary'>();
  const { paymentCode, orderToken } = payment;
  const [page, setPage] = useState<string>();
  const [isLoading, setLoading] = useState(true);
  const [step, setStep] = useState<'open' | 'settling' | 'unknown'>('open');
  const result = useRef<ProviderResult>(undefined);
  const hasFinished = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isStillOpen] = useState(createScreenCheck);

  async function finish({ isCancelled = false } = {}) {
    if (hasFinished.current) return;
    const redirect = { ...result.current, isCancelled };
    hasFinished.current = true;
    clearTimeout(timer.current);
    setPage(undefined);
    setStep('settling');
    const status = await resolvePayment(orderToken, redirect);
    // Cancelling doesn’t wait for the result: the cart keeps checking it.
    if (status === 'unknown' && !isCancelled) {
      hasFinished.current = false;
      return setStep('unknown');
    }
    setStep('open');
    if (status === 'unpaid') reportPaymentFailure(paymentCode, redirect);
    if (status !== 'paid' && isStillOpen()) goBack();
  }

  function handleNavigation({ url: address }: WebViewState) {
    if (hasFinished.current) return;
    const redirect = parsePaymentRedirect(address, paymentCode);
    // The page at the end URL may change its URL, or fail to load.
    if (!redirect && result.current) return;
    if (redirect) {
      result.current = redirect;
      setStep('settling');
    }
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      logCustomerPaymentJourney(address, { paymentCode });
      if (redirect) void finish();
    }, REDIRECT_DEBOUNCE);
  }

  useEffect(() => reportScreen(EVENT_NAME_SCREEN_VIEW, 'Payment', { paymentCode }), [paymentCode]);

  function handleLoadEnd() {
    setLoading(false);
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

  // The browser’s back and forward buttons can reopen a finished payment.
  const loadPage = useEffectEvent(async () =>
    getActivePayment(orderToken) ? (await initiatePayment(payment)).data : undefined,
  );
  const showPage = useEffectEvent((address?: string | null) => {
    if (address) setPage(address);
    else void finish();
  });
  const leave = useEffectEvent(() => void finish({ isCancelled: true }));
  useEffect(() => {
    void loadPage().then((address) => showPage(address));
    // The browser’s back button leaves without confirmation.
    return () => leave();
  }, []);

  // Going back from the order confirmation skips this screen.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && hasFinished.current) goBack();
  }, [isFocused]);

  return {
    page,
    isLoading,
    step,
    handleNavigation,
    handleLoadEnd,
    finish: () => void finish(),
    cancel: () => void finish({ isCancelled: true }),
  };
}
