/** Said of ways to pay or to collect that the app cannot go yet. */
export const notYet = { en: 'Not available in the app yet', ar: 'غير متاح في التطبيق بعد' };
