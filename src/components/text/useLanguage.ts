import { useAppSelector } from '#/core/store';

export const useLanguage = () => useAppSelector(({ auth }) => auth.language);
