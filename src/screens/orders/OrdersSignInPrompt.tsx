/*
 * Adds a link for guests to the shared sign-in prompt, which opens the order tracking page of the
 * site.
 */
import { TextLink, useLanguage } from '#/components';
import { openUrl } from '#/core/links';
import { SignInPrompt } from '#/screens/account/SignInPrompt';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

const guestLabel = {
  en: 'Ordered as a guest? Track your order',
  ar: 'طلبت كزائر؟ تتبّع طلبك',
};

/** Links in emails and receipts may be opened by signed-out customers and guests. */
export function OrdersSignInPrompt({ reference = '' }: { reference?: string }) {
  // Becomes the query of the link: a `reference` of A1 gives `track-order?isApp=1&reference=A1`.
  const query = new URLSearchParams({ isApp: '1', reference });
  return (
    <SignInPrompt>
      <TextLink
        label={guestLabel[useLanguage()]}
        onPress={() => openUrl(getSiteUrl(`track-order?${query}`))}
        hitSlop={10}
      />
    </SignInPrompt>
  );
}
