/*
 * Runs the hosted pages where customers approve, decline or cancel a payment. Opening a page
 * stores its order token, provider and website origin under an id, which becomes part of the URL.
 * GET shows the form and sets a session cookie; POST requires that cookie, and records a payment
 * only on approval. The customer then returns to the stored website, on a path whose format
 * depends on the provider.
 */
import { parse as parseCookies } from 'hono/utils/cookie';

import { text } from '../../data/text';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { sumOf } from '../../shop/bill';
import { formatMoney } from '../../shop/money';
import { isPaid, receivePayment } from '../../shop/orders/paying';
import { createPaymentPage, findPaymentPage, requireOrder } from '../../shop/payments/pages';
import type { PaymentPage } from '../../shop/payments/pages';
import { ApiError } from '../../shop/state';
import type { Text } from '../../shop/types';

/** Returns the URL of a new payment page. */
export function openPaymentPage(context: RestContext, orderToken: string, provider: string) {
  // The website's origin is stored with the page, because the redirect after the payment is built
  // from that record.
  const { shop, origin, websiteOrigin } = context;
  const { id } = createPaymentPage(shop, { orderToken, provider, websiteOrigin });
  // The page opens in the language of the order, which can differ from that of the request.
  const { language } = requireOrder(shop, orderToken);
  return `${origin}/payments/pages/${id}?language=${language}`;
}

/** Builds the path that a provider redirects to after the payment. */
type ReturnPath = (order: string, problem?: { message: string; status: string }) => string;

/**
 * The message is sent twice, as `message` and as `msg`. A cancelled payment gives `order/failure`
 * with `message`, `status=cancelled` and `msg`.
 */
const toOrderPath: ReturnPath = (token, problem) =>
  problem
    ? `order/failure?${new URLSearchParams({ ...problem, msg: problem.message })}`
    : `order/success?${new URLSearchParams({ token })}`;
/**
 * After a problem the customer goes back to the checkout, with `do=restore`. Success uses the same
 * path as the default.
 */
const toCheckoutPath: ReturnPath = (token, problem) =>
  problem
    ? `checkout?${new URLSearchParams({ do: 'restore', msg: problem.message, ...problem })}`
    : toOrderPath(token);
/**
 * `status` comes after the spread, so that `failure` replaces `declined` or `cancelled`; only the
 * message still tells them apart. On success the id takes the first eight characters of the token:
 * `abcdefghij` gives `charge-abcdefgh`.
 */
const toStatusPath: ReturnPath = (token, problem) =>
  problem
    ? `return?${new URLSearchParams({ ...problem, status: 'failure' })}`
    : `return?${new URLSearchParams({ id: `charge-${token.slice(0, 8)}`, status: 'success' })}`;

/**
 * The keys must match the provider names passed to `openPaymentPage`. A name without an entry
 * still works, but the page shows the bare name as its title. Without a `toReturnPath`, customers
 * return to the order pages.
 */
const providers: Partial<Record<string, { title: Text; toReturnPath?: ReturnPath }>> = {
  payfort: { title: text('Confirm this payment with your bank', 'أكّد عملية الدفع لدى البنك') },
  checkout: { title: text('Confirm this payment with your bank', 'أكّد عملية الدفع لدى البنك') },
  tamara: { title: text('Pay with Tamara', 'ادفع عبر تمارا') },
  tabby: { title: text('Pay with Tabby', 'ادفع عبر تابي') },
  cashew: { title: text('Pay with Cashew', 'ادفع عبر كاشيو') },
  tap: { title: text('Pay with Tap', 'ادفع عبر تاب'), toReturnPath: toStatusPath },
  oman_net: { title: text('Pay with OmanNet', 'ادفع عبر عمان نت'), toReturnPath: toCheckoutPath },
  benefit: { title: text('Pay with Benefit', 'ادفع عبر بنفت'), toReturnPath: toCheckoutPath },
};

/**
 * The POST route looks up `declined` and `cancelled` by the status that it sends, so these two
 * keys must keep the same names as the statuses.
 */
const texts = {
  order: text('Order', 'الطلب'),
  approve: text('Approve', 'موافقة'),
  decline: text('Decline', 'رفض'),
  cancel: text('Cancel', 'إلغاء'),
  testNotice: text(
    'This is a test page. You won’t be charged.',
    'هذه الصفحة بديلة عن مزود الدفع. لن يُخصم أي مبلغ.',
  ),
  declined: text('The payment was declined', 'تم رفض عملية الدفع'),
  cancelled: text('You cancelled the payment', 'لقد ألغيت عملية الدفع'),
  expired: text('Your session has expired', 'انتهت صلاحية جلستك'),
};

function returnToWebsite(
  { provider, orderToken, websiteOrigin }: PaymentPage,
  problem?: Parameters<ReturnPath>[1],
) {
  const toReturnPath = providers[provider]?.toReturnPath ?? toOrderPath;
  // Status 303 makes the browser follow with a GET, so the form isn't posted again to the website.
  return Response.redirect(`${websiteOrigin}/${toReturnPath(orderToken, problem)}`, 303);
}

/**
 * As strict as the real providers: their pages can’t be framed, and need a session cookie, which browsers block
 * in iframes. A paid order isn’t charged again.
 */
export const pageRoutes = {
  'GET /pages/:id': async ({ shop, request, params, language }: RestContext) => {
    const paymentPage = findPaymentPage(shop, params.id);
    const { provider, orderToken } = paymentPage;
    const order = requireOrder(shop, orderToken);
    if (isPaid(order)) return returnToWebsite(paymentPage);
    const { bill, country, reference } = order;
    // The form has no `action`, so it posts to the current URL. That keeps the `language`
    // parameter, and the path that the cookie is limited to.
    const response = await page(
      { title: providers[provider]?.title[language] ?? provider, language, isBare: true },
      html`<form method="post">
        <p>${texts.order[language]} ${reference}</p>
        <h2><bdi dir="ltr">${formatMoney(sumOf(bill), country)}</bdi></h2>
        <button name="answer" value="approve">${texts.approve[language]}</button>
        <button class="secondary" name="answer" value="decline">${texts.decline[language]}</button>
        <button class="secondary" name="answer" value="cancel">${texts.cancel[language]}</button>
        <p class="muted">${texts.testNotice[language]}</p>
      </form>`,
    );
    response.headers.set('x-frame-options', 'DENY');
    // Limited to this page, because several can be open at the same time.
    const path = new URL(request.url).pathname;
    // The page's own id is the session value, which the POST route compares with the page that it
    // finds.
    const cookie = `session=${params.id}; Path=${path}; HttpOnly; SameSite=Lax`;
    response.headers.set('set-cookie', cookie);
    return response;
  },

  'POST /pages/:id': ({ shop, params, body, request, language }: RestContext) => {
    const paymentPage = findPaymentPage(shop, params.id);
    // Without a cookie the value is undefined, which matches no page. The error gets the text in
    // both languages, not one already chosen.
    if (parseCookies(request.headers.get('cookie') ?? '').session !== paymentPage.id)
      throw new ApiError(texts.expired, 403);
    const order = requireOrder(shop, paymentPage.orderToken);
    // Checked again here, because the order may have been paid on another page after this form was
    // shown.
    if (isPaid(order)) return returnToWebsite(paymentPage);
    if (body.answer === 'approve') {
      receivePayment(shop, order);
      return returnToWebsite(paymentPage);
    }
    // Any answer other than `approve` or `cancel`, even a missing one, counts as declined.
    const status = body.answer === 'cancel' ? 'cancelled' : 'declined';
    return returnToWebsite(paymentPage, { message: texts[status][language], status });
  },
};
