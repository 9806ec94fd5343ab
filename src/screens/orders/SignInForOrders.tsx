import { useLanguage } from '#/components';
import { SignInFirst } from '#/screens/account/SignInFirst';

const why = { en: 'Sign in to see your orders', ar: 'سجّل الدخول لعرض طلباتك' };

/** Links from mails and receipts reach customers who are not signed in, too. */
export const SignInForOrders = () => <SignInFirst why={why[useLanguage()]} />;
