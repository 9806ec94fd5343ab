/** How the content service names a language. */
export const getLocale = (language: string) => (language === 'ar' ? 'ar' : 'en-US');
