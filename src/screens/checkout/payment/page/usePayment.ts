import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type EventName, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_PAYMENT_PROCESSING } from '#/core/constants/screens';
import { goBack, createScreenCheck, useParams } from '#/core/routes';
import type { WebViewState } from '#/platform/webView';
import { resolvePayment } from '#/screens/cart/resolvePayment';
import { logCustomerPaymentJourney } from '#/services/payments/journey';
import { getActivePayment } from '#/services/payments/pendingPayments';
import { initiatePayment } from '#/services/payments/paymentPage';

import { reportPaymentFailure } from '../analytics';
import { type PaymentRedirect, parsePaymentRedirect } from './paymentRedirect';

/** Debounces redirects. Only the last URL counts, once its page has loaded. */
const REDIRECT_DEBOUNCE = 500;

/** Opens the payment page and settles the payment on its first result. */
export function usePayment() {
  const payment = useParams<'CreateSummary'>();
  const { paymentCode, orderToken } = payment;
  const [page, setPage] = useState<string>();
  const [isLoading, setLoading] = useState(true);
  const [step, setStep] = useState<'open' | 'settling' | 'unknown'>('open');
  const hasFinished = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isStillOpen] = useState(createScreenCheck);

  async function finish(redirect: PaymentRedirect) {
    if (hasFinished.current) return;
    hasFinished.current = true;
    clearTimeout(timer.current);
    setPage(undefined);
    setStep('settling');
    const status = await resolvePayment(orderToken, redirect);
    // Cancelling doesn’t wait for the result: the cart keeps checking it.
    if (status === 'unknown' && !redirect.isCancelled) {
      hasFinished.current = false;
      return setStep('unknown');
    }
    setStep('open');
    if (status === 'unpaid') reportPaymentFailure(paymentCode, redirect);
    if (status !== 'paid' && isStillOpen()) goBack();
  }

  function handleNavigation({ url: address, isLoading: isPageLoading }: WebViewState) {
    clearTimeout(timer.current);
    if (hasFinished.current) return;
    timer.current = setTimeout(() => {
      logCustomerPaymentJourney(address, { paymentCode });
      const redirect = isPageLoading ? undefined : parsePaymentRedirect(address, paymentCode);
      if (redirect) void finish(redirect);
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
    else void finish({});
  });
  const cancel = useEffectEvent(() => void finish({ isCancelled: true }));
  useEffect(() => {
    void loadPage().then((address) => showPage(address));
    // The browser’s back button leaves without confirmation.
    return () => cancel();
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
    finish: (redirect: PaymentRedirect) => void finish(redirect),
  };
}
