import { store } from '#/core/store';
import { isUnauthorized } from '#/services/clients/unauthorized';

const incorrect = {
  password: { en: 'Incorrect password', ar: 'كلمة المرور غير صحيحة' },
  code: { en: 'Incorrect code', ar: 'الرمز غير صحيح' },
};

/** The service may reject a wrong password or code as unauthorized, like an expired session. */
export const getCredentialError = (
  credential: keyof typeof incorrect,
  error: { message: string },
) =>
  isUnauthorized(error) ? incorrect[credential][store.getState().auth.language] : error.message;
