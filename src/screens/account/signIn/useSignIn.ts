import { useEffect, useRef, useState } from 'react';

import { useLanguage } from '#/components';
import { errorToast, logError, successToast } from '#/core/report';
import { getGuestCartToMerge } from '#/services/cart';
import { completeSignIn } from '#/services/customer';

import type { SignInResult } from './flows';
import type { SignInStep } from './steps';
import { useSignInTexts } from './texts';

type Flow = () => Promise<SignInResult>;

interface SignInProps {
  afterSignIn?: (customer: { token: string }) => void;
  close: () => void;
}

const cartWaits = {
  en: 'You’re signed in. We’ll add the items you chose as a guest to your cart shortly.',
  ar: 'تم تسجيل دخولك. ستنتقل المنتجات التي أضفتها من قبل إلى سلتك في أقرب وقت.',
};

export function useSignIn({ afterSignIn, close }: SignInProps) {
  const texts = useSignInTexts();
  const language = useLanguage();
  const [step, setStep] = useState<SignInStep>({ name: 'identifier' });
  const [isBusy, setBusy] = useState(false);
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);

  /** Runs one flow at a time. Resolves with what was refused, for the field that it belongs to. */
  async function run(flow: Flow): Promise<string | undefined> {
    if (isBusy) return undefined;
    setBusy(true);
    try {
      const outcome = await flow();
      // Who has closed the sheet meanwhile does not want to sign in any more.
      if (!outcome || isLeft.current) return undefined;
      if ('error' in outcome) return outcome.error || texts.loginFailedMessage;
      if ('token' in outcome) await finish(outcome);
      else setStep(outcome.step);
      return undefined;
    } catch (failure) {
      logError(failure);
      errorToast(texts.loginFailedMessage);
      return undefined;
    } finally {
      setBusy(false);
    }
  }

  /** For what has no field to blame. */
  async function runAloud(flow: Flow) {
    const refusal = await run(flow);
    if (refusal) errorToast(refusal);
  }

  async function finish({ token, reportSignIn }: { token: string; reportSignIn: () => void }) {
    const { success } = await completeSignIn({ token });
    if (!success) return errorToast(texts.loginFailedMessage);
    if (!isLeft.current) {
      close();
      afterSignIn?.({ token });
    }
    if (getGuestCartToMerge()) errorToast(cartWaits[language]);
    else successToast(texts.loginSuccessMessage);
    reportSignIn();
  }

  return { step, show: setStep, isBusy, run, runWithErrorToast: runAloud };
}
