import { FallbackScreen } from '#/platform/fallbackScreen';
import { localisation } from '#/platform/localisation';

const strings = { en: 'Confirming your payment…', ar: 'جارٍ تأكيد الدفع…' };

/** Replaces the splash video for customers who return from a payment page. */
export const PaymentReturn = () => (
  <FallbackScreen text={strings[localisation.isRightToLeft ? 'ar' : 'en']} />
);
