import { useAppSelector } from '#/core/store';

/** The language to write in; English until the shopper has chosen one. */
export const useLanguage = () => useAppSelector(({ auth }) => auth.language || 'en');
