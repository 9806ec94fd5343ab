import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

const items = { [skuOf('cushion', 'teal')]: 8 };

test('a deleted card is no longer offered at checkout', async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/shop/cards', { items });
  await page.getByRole('button', { name: /^Delete: .*2346/ }).click();
  await button(page, 'DELETE YOUR CARD').click();
  await expect(page.getByText('Card deleted')).toBeVisible();

  await page.goto('/shop/checkout');
  await page.getByRole('radio', { name: 'Credit or debit card', exact: true }).click();
  await expect(page.getByRole('radio', { name: /ending in .*1111/ })).toBeVisible();
  await expect(page.getByRole('radio', { name: /ending in .*2346/ })).toBeHidden();
});

test.describe('in Arabic', () => {
  test.use({ locale: 'ar-AE', permissions: ['clipboard-read', 'clipboard-write'] });

  test('a coupon code can be copied and applied in the cart', async ({ page, backend }) => {
    await openAsReturningCustomer(page, backend, '/shop/vouchers', { items });
    await page.getByRole('button', { name: /شكراً لثقتك بنا/ }).click();
    await button(page, 'نسخ').click();
    await expect(page.getByText('تم النسخ!')).toBeVisible();

    await page.goto('/shop/my-cart');
    await button(page, 'استخدم العروض والقسائم').click();
    await page.getByPlaceholder('أدخل رمز القسيمة').focus();
    await page.keyboard.press('ControlOrMeta+V');
    await button(page, 'تأكيد').click();
    await expect(page.getByText('SHUKRAN5 مُطبّقة').first()).toBeVisible();
  });
});
