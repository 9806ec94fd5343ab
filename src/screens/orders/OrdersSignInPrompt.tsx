import { TextLink, useLanguage } from '#/components';
import { openUrl } from '#/core/links';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

const signInMessages = {
  orders: { en: 'Sign in to see your orders', ar: 'سجّل الدخول لعرض طلباتك' },
  returns: { en: 'Sign in to see your returns', ar: 'سجّل الدخول لعرض مرتجعاتك' },
};
const guestLabel = {
  en: 'Ordered as a guest? Track your order',
  ar: 'طلبت كزائر؟ تتبّع طلبك',
};

/** Links in emails and receipts may be opened by signed-out customers and guests. */
export function OrdersSignInPrompt({
  subject = 'orders',
  reference = '',
}: {
  subject?: keyof typeof signInMessages;
  reference?: string;
}) {
  const language = useLanguage();
  const query = new URLSearchParams({ isApp: '1', reference });
  return (
    <SignInPrompt message={signInMessages[subject][language]}>
      <TextLink
        label={guestLabel[language]}
        onPress={() => openUrl(getSiteUrl(`track-order?${query}`))}
        hitSlop={10}
      />
    </SignInPrompt>
  );
}
