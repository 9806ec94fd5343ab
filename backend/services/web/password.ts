import { text } from '../../data/text';
import { html, page } from '../../frame/page';
import type { RestCall } from '../../frame/rest';
import { resetPassword } from '../../shop/customers/passwordLinks';
import { Refusal } from '../../shop/state';

const texts = {
  title: text('Choose a new password', 'اختر كلمة مرور جديدة'),
  password: text('New password', 'كلمة المرور الجديدة'),
  save: text('Save', 'حفظ'),
  toShop: text('Go to the shop', 'إلى المتجر'),
  saved: text(
    'Your password has been changed. You can sign in with it now.',
    'تم تغيير كلمة المرور. يمكنك تسجيل الدخول بها الآن.',
  ),
};

export const passwordPage = ({ language }: RestCall, problem = '') =>
  page(
    { title: texts.title[language], language, status: problem ? 400 : 200 },
    html`<form method="post">
      ${problem ? html`<p role="alert">${problem}</p>` : ''}
      <label>
        ${texts.password[language]}
        <input name="password" type="password" autocomplete="new-password" minlength="8" required />
      </label>
      <button>${texts.save[language]}</button>
    </form>`,
  );

export function choosePassword(call: RestCall) {
  const { shop, query, body, language } = call;
  try {
    resetPassword(shop, query.key ?? '', String(body.password ?? ''));
  } catch (error) {
    if (error instanceof Refusal) return passwordPage(call, error.in(language));
    throw error;
  }
  return page(
    { title: texts.title[language], language },
    html`<p>${texts.saved[language]}</p>
      <a href="/">${texts.toShop[language]}</a>`,
  );
}
