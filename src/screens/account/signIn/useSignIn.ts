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

const cartMergePending = {
  en: 'You’re signed in. We’ll add the items you chose as a guest to your cart shortly.',
  ar: 'تم تسجيل دخولك. ستنتقل المنتجات التي أضفتها من قبل إلى سلتك في أقرب وقت.',
};

export function useSignIn({ afterSignIn, close }: SignInProps) {
  const texts = useSignInTexts();
  const language = useLanguage();
  const [step, setStep] = useState<SignInStep>({ name: 'identifier' });
  const [isBusy, setBusy] = useState(false);
  const isUnmounted = useRef(false);
  useEffect(() => {
    isUnmounted.current = false;
    return () => void (isUnmounted.current = true);
  }, []);

  /** Runs one flow at a time. Resolves with the error message for the field, if any. */
  async function run(flow: Flow): Promise<string | undefined> {
    if (isBusy) return undefined;
    setBusy(true);
    try {
      const result = await flow();
      // Closing the sheet cancels signing in.
      if (!result || isUnmounted.current) return undefined;
      if ('error' in result) return result.error;
      if ('token' in result) await finish(result);
      else setStep(result.step);
      return undefined;
    } catch (error) {
      logError(error);
      errorToast(texts.loginFailedMessage);
      return undefined;
    } finally {
      setBusy(false);
    }
  }

  /** Shows the error in a toast, for flows without a field. */
  async function runWithErrorToast(flow: Flow) {
    const errorMessage = await run(flow);
    if (errorMessage !== undefined) errorToast(errorMessage || texts.loginFailedMessage);
  }

  async function finish({ token, reportSignIn }: { token: string; reportSignIn: () => void }) {
    const { success } = await completeSignIn({ token });
    if (!success) return errorToast(texts.loginFailedMessage);
    if (!isUnmounted.current) {
      close();
      afterSignIn?.({ token });
    }
    if (getGuestCartToMerge()) errorToast(cartMergePending[language]);
    else successToast(texts.loginSuccessMessage);
    reportSignIn();
  }

  return { step, show: setStep, isBusy, run, runWithErrorToast };
}
