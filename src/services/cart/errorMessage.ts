import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { store } from '#/core/store';

import type { ActionError } from '../clients/result';

/** Why an item couldn’t be added or removed. The service’s reason may be too technical to show. */
export const getCartErrorMessage = (error?: ActionError | null): string =>
  GENERIC_ERROR_MESSAGE(store.getState().auth.language, error?.message);
