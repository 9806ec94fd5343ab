export const getGenericErrorText = (language?: string) =>
  language === 'ar' ? 'هناك خطأ ما' : 'Something went wrong!';

/** What an error toast says: the service's own message only where it is written for shoppers. */
export function GENERIC_ERROR_MESSAGE(language?: string, message?: string | null): string {
  return message && /the requested|المطلوب/i.test(message)
    ? message
    : getGenericErrorText(language);
}

/** How the cart service says that it no longer knows a cart. */
export const NO_ACTIVE_CART = "We couldn't find any active cart..!";

/** How the services say that they no longer know a customer. */
export const UNAUTHORIZED = 'Unauthorized request, Please login and try again';

/** What the services say to apps, as a shopper understands it. */
export function toUserMessage(message: string, language: string): string {
  const isArabic = language === 'ar';
  if (message.includes(UNAUTHORIZED)) {
    return isArabic ? 'يرجى تسجيل الدخول مرة أخرى' : 'Please sign in again';
  }
  if (message.includes(NO_ACTIVE_CART)) return isArabic ? 'لم نعد نجد سلتك' : message;
  return message;
}
