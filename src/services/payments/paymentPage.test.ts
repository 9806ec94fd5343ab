import { countryList } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../backend/data/products';
import { methodsIn } from '../../../backend/shop/cart/paymentMethods';
import { tokenOf } from '../../../backend/shop/orders';
import { buy, testBackend } from '../../../backend/testing';
import { initiatePayment, type Payment } from './paymentPage';

const { shop } = testBackend();

const hostedPayments = countryList.flatMap(({ isoCode }) =>
  methodsIn(isoCode).flatMap(({ code, flow }) => (flow === 'page' ? [[code, isoCode]] : [])),
) as [Payment['paymentCode'], (typeof countryList)[number]['isoCode']][];

test.each(hostedPayments)('%s opens its payment page in %s', async (payment, country) => {
  store.dispatch(setCountry(country));
  await getScreensAndSettings({ language: 'en', country });
  const order = buy(shop, { country, payment, items: { [skuOf('cushion', 'teal')]: 7 } });
  const address = (await initiatePayment({
    paymentCode: payment,
    orderToken: tokenOf(order),
  })) as string;
  const response = await fetch(address);
  const page = await fetch(response.headers.get('location') ?? address);
  const html = await page.text();
  expect(html).toContain(order.reference);
  expect(html).toMatch(/<title>Pay with /);
});
