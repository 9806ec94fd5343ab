import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import type { RequestContext } from '../../http/requestContext';
import type { Resolvers } from '../../http/graphql';
import { couponsIn } from '../../shop/cart/coupons';
import { requireCustomer } from '../../shop/customers';
import { DAY } from '../../shop/days';
import type { Language, Text } from '../../shop/types';

/** The codes that customers find in their account. */
export const vouchers = {
  getAvailableCoupons(_: unknown, call: RequestContext) {
    requireCustomer(call);
    const expiryDate = new Date(call.shop.now().getTime() + 30 * DAY);
    return {
      couponsList: couponsIn(call.country)
        .filter(({ code }) => code)
        .map(({ code, title, description, terms }) => ({
          title: title[call.language],
          description: description[call.language],
          expiryDate: expiryDate.toISOString().slice(0, 10),
          couponCode: code,
          howToUse: terms.length ? stepsIn(call.language) : [],
          termsAndConditions: terms.map((term) => term[call.language]),
        })),
    };
  },
} satisfies Resolvers<Types>['Mutation'];

const stepsIn = (language: Language) =>
  howToUse.map((step, place) => ({ step: `${place + 1}`, description: step[language] }));

const howToUse: Text[] = [
  { en: 'Copy the code.', ar: 'انسخ الرمز.' },
  { en: 'Add items to your cart.', ar: 'أضف ما يعجبك إلى سلتك.' },
  {
    en: 'Paste the code into the coupon field in your cart and apply it.',
    ar: 'الصق الرمز في خانة القسيمة في السلة ثم اضغط على تطبيق.',
  },
];
