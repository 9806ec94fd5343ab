/** How the content service names a language. */
export const localeOf = (language: string) => (language === 'ar' ? 'ar' : 'en-US');
