import { passwordMessage } from '../../data/accountRules';
import { text } from '../../data/text';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { customerOfResetLink, resetPassword } from '../../shop/customers/passwordLinks';
import { ApiError } from '../../shop/state';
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

export function passwordPage(context: RestContext, errorMessage = '') {
  const { shop, query, language } = context;
  if (!customerOfResetLink(shop, query.key ?? '')) return resultPage(context, texts.expired, 400);
  return page(
    { title: texts.title[language], language, status: errorMessage ? 400 : 200 },
    html`<form method="post">
      ${
        errorMessage
          ? html`<p role="alert">${errorMessage}</p>`
          : html`<p class="muted">${passwordMessage[language]}</p>`
      }
      <label>
        ${texts.password[language]}
        <input name="password" type="password" autocomplete="new-password" minlength="8" required />
      </label>
      <button>${texts.save[language]}</button>
    </form>`,
  );
}

export function choosePassword(context: RestContext) {
  const { shop, query, body, language } = context;
  const key = query.key ?? '';
  const customer = customerOfResetLink(shop, key);
  if (!customer) return passwordPage(context);
  try {
    resetPassword(shop, key, customer, String(body.password ?? ''));
  } catch (error) {
    if (error instanceof ApiError) return passwordPage(context, error.in(language));
    throw error;
  }
  return resultPage(context, texts.saved);
}

/** Links to the account screen, where customers can sign in or request a new link. */
const resultPage = ({ language }: RestContext, message: Text, status = 200) =>
  page(
    { title: texts.title[language], language, status },
    html`<p>${message[language]}</p>
      <a href="/shop/account">${texts.toShop[language]}</a>`,
  );
