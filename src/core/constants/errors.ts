export const getGenericErrorText = (language?: string) =>
  language === 'ar' ? 'هناك خطأ ما' : 'Something went wrong!';

/** Shows a service’s message only if it’s written for customers, which the phrase indicates. */
export function GENERIC_ERROR_MESSAGE(language?: string, message?: string | null): string {
  return message && /the requested|المطلوب/i.test(message)
    ? message
    : getGenericErrorText(language);
}

/** The cart service’s error message for an expired or unknown cart. */
export const NO_ACTIVE_CART = "We couldn't find any active cart..!";

/** Part of the services’ error messages for an expired session. */
export const UNAUTHORIZED = 'Unauthorized';

/** Replaces technical messages of the services. */
export function toUserMessage(message: string, language: string): string {
  const isArabic = language === 'ar';
  if (message.includes(UNAUTHORIZED)) {
    return isArabic ? 'يرجى تسجيل الدخول مرة أخرى' : 'Please sign in again';
  }
  if (message.includes(NO_ACTIVE_CART)) {
    return isArabic ? 'لم نعد نجد سلتك' : 'Your cart is no longer available';
  }
  return message;
}
