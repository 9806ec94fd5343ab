import { useState } from 'react';

import { useLanguage } from '#/components';
import { errorToast, logError, successToast } from '#/core/report';
import { waitingCart } from '#/services/cart';
import { completeSignIn } from '#/services/customer';

import type { Outcome } from './flows';
import type { Step } from './steps';
import { useSignInTexts } from './texts';

interface SignInProps {
  afterSignIn?: (customer: { token: string }) => void;
  close: () => void;
}

/** The steps that show what went wrong under their field; the others tell it in a toast. */
const showErrors: Step['name'][] = [
  'password',
  'forgotPassword',
  'code',
  'registrationCode',
  'socialMobileCode',
];

const cartWaits = {
  en: 'You are signed in. What you put into your cart before will follow as soon as it can.',
  ar: 'تم تسجيل دخولك. ستنتقل المنتجات التي أضفتها من قبل إلى سلتك في أقرب وقت.',
};

export function useSignIn({ afterSignIn, close }: SignInProps) {
  const texts = useSignInTexts();
  const language = useLanguage();
  const [step, setStep] = useState<Step>({ name: 'identifier' });
  const [isBusy, setBusy] = useState(false);

  /** Runs one flow at a time, and shows what comes of it. Resolves with what belongs under a field. */
  async function run(flow: () => Promise<Outcome>): Promise<string | undefined> {
    if (isBusy) return undefined;
    setBusy(true);
    try {
      const outcome = await flow();
      if (!outcome) return undefined;
      if ('token' in outcome) await finish(outcome);
      else if ('step' in outcome) setStep(outcome.step);
      else if (showErrors.includes(step.name)) return outcome.error || texts.loginFailedMessage;
      else errorToast(outcome.error);
      return undefined;
    } catch (failure) {
      logError(failure);
      errorToast(texts.loginFailedMessage);
      return undefined;
    } finally {
      setBusy(false);
    }
  }

  async function finish({ token, tellAnalytics }: { token: string; tellAnalytics: () => void }) {
    const { success } = await completeSignIn({ token });
    if (!success) return errorToast(texts.loginFailedMessage);
    close();
    afterSignIn?.({ token });
    if (waitingCart()) errorToast(cartWaits[language]);
    else successToast(texts.loginSuccessMessage);
    tellAnalytics();
  }

  return { step, show: setStep, isBusy, run };
}
