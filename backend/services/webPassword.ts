/*
 * Shows a form for a new password and passes the posted one to resetPassword, together with the
 * key from the URL. If that throws a Refusal, the same form returns with its message and status
 * 400, and the key stays in the URL for another try.
 */
import { html, page } from '../frame/page';
import type { RestCall } from '../frame/rest';
import { resetPassword } from '../shop/passwordLinks';
import { Refusal } from '../shop/state';

const title = 'Choose a new password';

export const passwordPage = (_call: RestCall, problem = '') =>
  page(
    { title, status: problem ? 400 : 200 },
    html`<form method="post">
      ${problem ? html`<p role="alert">${problem}</p>` : ''}
      <label>
        New password
        <input name="password" type="password" autocomplete="new-password" minlength="8" required />
      </label>
      <button>Save</button>
    </form>`,
  );

export function choosePassword(call: RestCall) {
  try {
    resetPassword(call.shop, call.query.key ?? '', String(call.body.password ?? ''));
  } catch (error) {
    if (error instanceof Refusal) return passwordPage(call, error.message);
    // Other errors aren't meant for customers, so they go on to the caller.
    throw error;
  }
  return page({ title }, html`<p>Your password has been changed. You can sign in with it now.</p>`);
}
