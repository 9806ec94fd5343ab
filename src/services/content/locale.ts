/** The locale codes of the content service. */
export const getLocale = (language: string) => (language === 'ar' ? 'ar' : 'en-US');
