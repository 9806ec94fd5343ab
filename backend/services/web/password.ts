/*
 * Serves the form behind a password reset link and stores the password that the form posts. Both
 * handlers look up the key from the query string in resetLinks, and a key that isn't there leads
 * to the expired message. The form has no action, so the browser posts to the same URL with the
 * key still in it, and that is how choosePassword finds the customer again.
 */
import { passwordMessage, passwordPattern } from '../../data/accountRules';
import { text } from '../../data/text';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { hashPassword, resetLinks } from '../../shop/customers/passwords';
import type { Text } from '../../shop/types';

const texts = {
  title: text('Choose a new password', 'اختر كلمة مرور جديدة'),
  password: text('New password', 'كلمة المرور الجديدة'),
  save: text('Save', 'حفظ'),
  expired: text(
    'This link is no longer valid. Please request a new one.',
    'لم يعد هذا الرابط صالحاً. يرجى طلب رابط جديد.',
  ),
  toShop: text('Go to Velmora Home', 'إلى المتجر'),
  saved: text(
    'Your password has been changed. You can now sign in with your new password.',
    'تم تغيير كلمة المرور. يمكنك تسجيل الدخول بها الآن.',
  ),
};

export function passwordPage(context: RestContext) {
  const { shop, query, language } = context;
  // Opening the page only looks the key up, so reloading the form doesn't use up the link.
  if (!resetLinks(shop).has(query.key ?? '')) return resultPage(context, texts.expired);
  return page(
    { title: texts.title[language], language },
    html`<form method="post">
      <p class="muted">${passwordMessage[language]}</p>
      <label>
        ${texts.password[language]}
        <input
          name="password"
          type="password"
          autocomplete="new-password"
          pattern="${passwordPattern}"
          required
        />
      </label>
      <button>${texts.save[language]}</button>
    </form>`,
  );
}

export function choosePassword(context: RestContext) {
  const { shop, query, body } = context;
  const customer = resetLinks(shop).get(query.key ?? '');
  if (!customer) return resultPage(context, texts.expired);
  customer.passwordHash = hashPassword(String(body.password));
  // Removing the key makes the link work once. It comes after hashing, so the link survives if
  // hashPassword throws.
  resetLinks(shop).delete(query.key ?? '');
  return resultPage(context, texts.saved);
}

/** Links to the account screen, where customers can sign in or request a new link. */
const resultPage = ({ language }: RestContext, message: Text) =>
  page(
    { title: texts.title[language], language },
    html`<p>${message[language]}</p>
      <a href="/shop/account">${texts.toShop[language]}</a>`,
  );
