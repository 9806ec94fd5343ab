import { errorToast } from '#/core/report';
import { store } from '#/core/store';

const orderChangedTexts = {
  en: 'Your order has changed. Please review it before you place it.',
  ar: 'تغيّر طلبك. يرجى مراجعته قبل تأكيده.',
};

export const showOrderChangedToast = () =>
  errorToast(orderChangedTexts[store.getState().auth.language]);
