import { TextLink, useLanguage } from '#/components';
import { openUrl } from '#/core/links';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

const why = { en: 'Sign in to see your orders', ar: 'سجّل الدخول لعرض طلباتك' };
const asGuest = {
  en: 'Ordered as a guest? Track your order',
  ar: 'طلبت كزائر؟ تتبّع طلبك',
};

/** Links from mails and receipts reach customers who are not signed in, and guests. */
export function OrdersSignInPrompt({ reference = '' }: { reference?: string }) {
  const language = useLanguage();
  const query = new URLSearchParams({ isApp: '1', reference });
  return (
    <SignInPrompt message={why[language]}>
      <TextLink
        label={asGuest[language]}
        onPress={() => openUrl(getSiteUrl(`track-order?${query}`))}
        hitSlop={10}
      />
    </SignInPrompt>
  );
}
