import { text } from '../../data/text';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { sumOf } from '../../shop/bill';
import { formatMoney } from '../../shop/money';
import { findPaymentPage, completePayment, requireOrder } from '../../shop/payments/pages';
import type { PaymentPage } from '../../shop/payments/pages';
import type { Text } from '../../shop/types';

export const paymentPageUrl = ({ id }: PaymentPage, origin: string) =>
  `${origin}/payments/pages/${id}`;

type Answer = 'approve' | 'decline' | 'cancel';

/** How a provider leads back to the app. */
type Way = (order: string, problem?: { message: string; status: string }) => string;

const asOrder: Way = (token, problem) =>
  problem
    ? `order/failure?${new URLSearchParams({ ...problem, msg: problem.message })}`
    : `order/success?${new URLSearchParams({ token })}`;
const asCheckout: Way = (token, problem) =>
  problem
    ? `checkout?${new URLSearchParams({ do: 'restore', msg: problem.message, ...problem })}`
    : asOrder(token);
const asStatus: Way = (token, problem) =>
  problem
    ? `return?${new URLSearchParams({ ...problem, status: 'failure' })}`
    : `return?${new URLSearchParams({ id: `charge-${token.slice(0, 8)}`, status: 'success' })}`;

const providers: Partial<Record<string, { title: Text; way?: Way }>> = {
  payfort: { title: text('Confirm this payment with your bank', 'أكّد عملية الدفع لدى البنك') },
  checkout: { title: text('Confirm this payment with your bank', 'أكّد عملية الدفع لدى البنك') },
  tamara: { title: text('Pay with Tamara', 'ادفع عبر تمارا') },
  tabby: { title: text('Pay with Tabby', 'ادفع عبر تابي') },
  cashew: { title: text('Pay with Cashew', 'ادفع عبر كاشيو') },
  tap: { title: text('Pay with Tap', 'ادفع عبر تاب'), way: asStatus },
  oman_net: { title: text('Pay with OmanNet', 'ادفع عبر عمان نت'), way: asCheckout },
  benefit: { title: text('Pay with Benefit', 'ادفع عبر بنفت'), way: asCheckout },
};

const texts = {
  order: text('Order', 'الطلب'),
  approve: text('Approve', 'موافقة'),
  decline: text('Decline', 'رفض'),
  cancel: text('Cancel', 'إلغاء'),
  about: text(
    'This is a test page. You won’t be charged.',
    'هذه الصفحة بديلة عن مزود الدفع. لن يُخصم أي مبلغ.',
  ),
  declined: text('The payment was declined', 'تم رفض عملية الدفع'),
  cancelled: text('You cancelled the payment', 'لقد ألغيت عملية الدفع'),
  late: text('This order can no longer be paid for', 'لم يعد هذا الطلب بانتظار الدفع'),
  back: text('Returning to the app…', 'العودة إلى التطبيق…'),
};

export const pageRoutes = {
  'GET /pages/:id': ({ shop, params }: RestContext) => {
    const { provider, orderToken } = findPaymentPage(shop, params.id);
    const { language, bill, country, reference } = requireOrder(shop, orderToken);
    return page(
      { title: providers[provider]?.title[language] ?? provider, language, isBare: true },
      html`<form method="post">
        <p>${texts.order[language]} ${reference}</p>
        <h2><bdi dir="ltr">${formatMoney(sumOf(bill), country)}</bdi></h2>
        <button name="answer" value="approve">${texts.approve[language]}</button>
        <button class="secondary" name="answer" value="decline">${texts.decline[language]}</button>
        <button class="secondary" name="answer" value="cancel">${texts.cancel[language]}</button>
        <p class="muted">${texts.about[language]}</p>
      </form>`,
    );
  },

  'POST /pages/:id': ({ shop, params, body, origin }: RestContext) => {
    const open = findPaymentPage(shop, params.id);
    const { language } = requireOrder(shop, open.orderToken);
    const problem = problemWith(body.answer as Answer);
    const way = providers[open.provider]?.way ?? asOrder;
    const back = way(
      open.orderToken,
      problem && { message: texts[problem][language], status: problem },
    );
    return Response.redirect(`${origin}/payments/${back}`, 303);

    function problemWith(answer: Answer) {
      if (answer === 'approve') return completePayment(shop, open) ? undefined : 'late';
      return answer === 'cancel' ? 'cancelled' : 'declined';
    }
  },

  'GET /order/success': backToApp,
  'GET /order/failure': backToApp,
  'GET /checkout': backToApp,
  'GET /return': backToApp,
  'GET /payfort/payment/tokenization/success': backToApp,
};

/** The app has read the address by the time this could be read. */
function backToApp({ language }: RestContext) {
  return page({ title: texts.back[language], language, isBare: true }, html``);
}
