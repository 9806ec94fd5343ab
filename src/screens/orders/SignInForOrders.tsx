/*
 * Passes the reason for signing in to the shared `SignInFirst` and adds a link that takes guests
 * to order tracking on the site.
 */
import { TextLink, useLanguage } from '#/components';
import { openPage } from '#/core/links';
import { SignInFirst } from '#/screens/account/SignInFirst';
import { pageOfSite } from '#/screens/account/webPage/site';

const why = { en: 'Sign in to see your orders', ar: 'سجّل الدخول لعرض طلباتك' };
const asGuest = {
  en: 'Ordered as a guest? Track your order',
  ar: 'طلبت كزائر؟ تتبّع طلبك',
};

/** Links from mails and receipts reach customers who are not signed in, and guests. */
export function SignInForOrders({ reference = '' }: { reference?: string }) {
  const language = useLanguage();
  // Becomes the query of the link: a `reference` of A1 gives `track-order?isApp=1&reference=A1`.
  const query = new URLSearchParams({ isApp: '1', reference });
  return (
    <SignInFirst why={why[language]}>
      <TextLink
        label={asGuest[language]}
        onPress={() => openPage(pageOfSite(`track-order?${query}`))}
        hitSlop={10}
      />
    </SignInFirst>
  );
}
