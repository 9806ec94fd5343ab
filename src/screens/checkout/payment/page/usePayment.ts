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

/** Redirects come in bursts: the last address counts, once its page has loaded. */
const BURST = 500;

/** The way of one payment: its page opens, and its first end settles it. */
export function usePayment() {
  const payment = useParams<'CreateSummary'>();
  const { paymentCode, orderToken } = payment;
  const [page, setPage] = useState<string>();
  const [isLoading, setLoading] = useState(true);
  const [step, setStep] = useState<'open' | 'settling' | 'unknown'>('open');
  const isOver = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isHere] = useState(createScreenCheck);

  async function finish(ending: PaymentRedirect) {
    if (isOver.current) return;
    isOver.current = true;
    clearTimeout(timer.current);
    setPage(undefined);
    setStep('settling');
    const end = await resolvePayment(orderToken, ending);
    // Who gives up need not wait here: the cart goes on asking.
    if (end === 'unknown' && !ending.isCancelled) {
      isOver.current = false;
      return setStep('unknown');
    }
    setStep('open');
    if (end === 'unpaid') reportPaymentFailure(paymentCode, ending);
    if (end !== 'paid' && isHere()) goBack();
  }

  function follow({ address, isLoading: isUnderWay }: WebViewState) {
    clearTimeout(timer.current);
    if (isOver.current) return;
    timer.current = setTimeout(() => {
      logCustomerPaymentJourney(address, { paymentCode });
      const ending = isUnderWay ? undefined : parsePaymentRedirect(address, paymentCode);
      if (ending) void finish(ending);
    }, BURST);
  }

  useEffect(() => reportScreen(EVENT_NAME_SCREEN_VIEW, 'Payment', { paymentCode }), [paymentCode]);

  function show() {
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

  // A browser's own buttons lead back to payments that are over, too.
  const open = useEffectEvent(async () =>
    getActivePayment(orderToken) ? (await initiatePayment(payment)).data : undefined,
  );
  const begin = useEffectEvent((address?: string | null) => {
    if (address) setPage(address);
    else void finish({});
  });
  const leave = useEffectEvent(() => void finish({ isCancelled: true }));
  useEffect(() => {
    void open().then((address) => begin(address));
    // A browser's own button leaves without asking.
    return () => leave();
  }, []);

  // The way back from the confirmation leads past this screen.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && isOver.current) goBack();
  }, [isFocused]);

  return {
    page,
    isLoading,
    step,
    follow,
    show,
    finish: (ending: PaymentRedirect) => void finish(ending),
  };
}
