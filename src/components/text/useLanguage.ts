import { useAppSelector } from '#/core/store';

/** The language to write in. */
export const useLanguage = () => useAppSelector(({ auth }) => auth.language);
