/*
 * Lists the coupons that a signed-in customer can use in the request's country, worded in the
 * request's language. The offers come from the cart's coupon data, and the general instructions
 * are kept here.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import type { RequestContext } from '../../http/requestContext';
import type { Resolvers } from '../../http/graphql';
import { couponsIn } from '../../shop/cart/coupons';
import { requireCustomer } from '../../shop/customers';
import { DAY } from '../../shop/days';
import type { Language, Text } from '../../shop/types';

export const vouchers = {
  getAvailableCoupons(_: unknown, context: RequestContext) {
    // Called only to refuse visitors who aren't signed in; the list itself doesn't depend on the
    // customer.
    requireCustomer(context);
    // Counted from the shop's clock on each request, so the date moves along: on 1 March it is 31
    // March, a day later 1 April.
    const expiryDate = new Date(context.shop.now().getTime() + 30 * DAY);
    // Coupons without a code are left out, as there would be nothing to copy. The instructions are
    // added only to coupons that have terms.
    return {
      couponsList: couponsIn(context.country)
        .filter(({ code }) => code)
        .map(({ code, title, description, terms }) => ({
          title: title[context.language],
          description: description[context.language],
          expiryDate: expiryDate.toISOString().slice(0, 10),
          couponCode: code,
          howToUse: terms.length ? toSteps(context.language) : [],
          termsAndConditions: terms.map((term) => term[context.language]),
        })),
    };
  },
} satisfies Resolvers<Types>['Mutation'];

/**
 * Step numbers are strings that start at "1" and follow the order of the array below.
 */
const toSteps = (language: Language) =>
  howToUse.map((step, index) => ({ step: `${index + 1}`, description: step[language] }));

const howToUse: Text[] = [
  { en: 'Copy the code.', ar: 'انسخ الرمز.' },
  { en: 'Add items to your cart.', ar: 'أضف ما يعجبك إلى سلتك.' },
  {
    en: 'Paste the code into the coupon field in your cart and apply it.',
    ar: 'الصق الرمز في خانة القسيمة في السلة ثم اضغط على تأكيد.',
  },
];
