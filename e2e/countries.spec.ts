import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { expect, test } from './fixtures';

const texts = {
  en: {
    addToCart: 'ADD TO CART: Noor Accent Armchair, Mustard',
    goToCart: 'GO TO CART',
    checkout: 'CHECKOUT',
    asGuest: 'CHECKOUT AS A GUEST? CLICK HERE',
    email: 'Email',
    password: 'Password',
    continue: 'CONTINUE',
    search: 'Search',
    confirmLocation: 'CONFIRM LOCATION',
    firstName: 'First name',
    lastName: 'Last name',
    mobile: 'Mobile number',
    apartment: 'Apartment, villa or office',
    saveAddress: 'SAVE ADDRESS',
    times: 'Choose Delivery Date & Time',
    cash: 'Cash on delivery',
    placeOrder: 'PLACE ORDER',
    placed: 'Your order has been placed',
    continueShopping: 'CONTINUE SHOPPING',
    account: 'Me',
    orders: 'Orders',
    details: 'Order Details',
  },
  ar: {
    addToCart: 'أضف إلى السلة: كرسي نور بذراعين، خردلي',
    goToCart: 'اذهب إلى السلة',
    checkout: 'إتمام الشراء',
    asGuest: 'تريد الشراء كزائر؟ اضغط هنا',
    email: 'البريد الإلكتروني',
    password: 'كلمة المرور',
    continue: 'متابعة',
    search: 'ابحث',
    confirmLocation: 'تأكيد الموقع',
    firstName: 'الاسم الأول',
    lastName: 'اسم العائلة',
    mobile: 'رقم الجوال',
    apartment: 'الشقة أو الفيلا أو المكتب',
    saveAddress: 'حفظ العنوان',
    times: 'اختر تاريخ التوصيل ووقته',
    cash: 'الدفع عند الاستلام',
    placeOrder: 'تأكيد الطلب',
    placed: 'تم استلام طلبك',
    continueShopping: 'متابعة التسوق',
    account: 'حسابي',
    orders: 'الطلبات',
    details: 'تفاصيل الطلب',
  },
};

const buyers = [
  { role: 'customer', country: 'الإمارات', language: 'ar', area: 'ديرة', mobile: '501234567' },
  { role: 'guest', country: 'البحرين', language: 'ar', area: 'السيف', mobile: '33123456' },
  { role: 'guest', country: 'Qatar', language: 'en', area: 'West Bay', mobile: '55123456' },
  { role: 'customer', country: 'Oman', language: 'en', area: 'Ruwi', mobile: '92123456' },
] as const;

for (const { role, country, language, area, mobile } of buyers) {
  test.describe(`a ${role} in ${country}, with the device language ${language}`, () => {
    test.use({ locale: `${language}-SA` });

    test('pays the total shown at checkout', async ({ page }) => {
      const t = texts[language];
      const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
      const press = (name: string | RegExp) => button(name).last().click();
      const type = (name: string, text: string) =>
        page.getByPlaceholder(name, { exact: true }).last().fill(text);

      await page.goto('/');
      await press(country);
      await expect(button(t.account)).toBeVisible();
      await page.goto('/ae/en/furniture/living-room');
      await press(t.addToCart);
      await press(t.goToCart);
      await press(t.checkout);

      if (role === 'guest') await press(t.asGuest);
      await page.getByRole('dialog').getByRole('textbox').fill(`noor@example.com`);
      await press(t.continue);
      if (role === 'customer') {
        await page.getByPlaceholder(t.password).click();
        await type(t.password, DEMO_PASSWORD);
        await press(t.continue);
      }

      await type(t.search, area);
      await press(new RegExp(`^${area} - `));
      await press(t.confirmLocation);
      await expect(button(t.confirmLocation)).toBeHidden();
      await type(t.firstName, 'Noor');
      await type(t.lastName, 'Al Kuwari');
      await type(t.mobile, mobile);
      await type(t.apartment, 'Flat 12');
      await press(t.saveAddress);

      const times = page.getByRole('dialog', { name: t.times });
      await times.getByRole('radio', { name: /^1 \S+ - 5 / }).click();
      await times.getByRole('button', { name: t.continue }).click();
      await page.getByRole('radio', { name: t.cash }).click();
      await expect(button(t.placeOrder)).toBeEnabled();
      const total =
        (await page
          .getByText(/^[A-Z]{3} [\d,.]+$/)
          .last()
          .textContent()) ?? '';
      await press(t.placeOrder);

      await expect(page.getByText(t.placed)).toBeVisible();
      await expect(page.getByText(total, { exact: true })).toBeVisible();
      await press(t.continueShopping);
      if (role === 'guest') return;
      await press(t.account);
      await press(t.orders);
      await press(new RegExp(t.details));
      await expect(page.getByText(total, { exact: true })).toBeVisible();
    });
  });
}
