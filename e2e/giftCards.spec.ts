import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { outbox } from '../backend/shop/outbox';
import { openAsReturningCustomer } from './customer';
import { button, type } from './page';
import { expect, test } from './fixtures';

const goods = { [skuOf('cushion', 'teal')]: 8 };

test('a friend gets a gift card, though the first card was declined, and the cart stays as it was', async ({
  page,
  backend,
  context,
}) => {
  await openAsReturningCustomer(
    page,
    backend,
    `/shop/product?productId=${skuOf('gift-card', 'gold')}`,
    { items: goods },
  );
  await choice(page, 'AED 500').click();
  await expect(choice(page, 'AED 500')).toBeChecked();
  await choice(page, 'Teal').click();
  await page.getByPlaceholder('Name', { exact: true }).fill('Noor');
  await page.getByPlaceholder('E-mail').fill('noor@example.com');
  await page.getByPlaceholder('Add a message').fill('Happy new home!');
  await button(page, 'CONTINUE').click();
  await expect(page.getByPlaceholder('First name')).toHaveValue('Layla');
  await button(page, 'CONTINUE').click();

  await page.getByPlaceholder('Card number').fill('4111111111150002');
  await page.getByPlaceholder('MM/YY').fill('0130');
  await page.getByPlaceholder('CVV').fill('123');
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect(page.getByText('Payment not completed')).toBeVisible();
  await type(page.getByPlaceholder('Card number'), '4111111111140003');
  await button(page, 'PROCEED TO PAYMENT').click();
  const bank = page.frameLocator('iframe[title="Payment"]');
  await expect(bank.getByRole('button', { name: 'Approve' })).toBeVisible();
  // A look at the cart does not end what is being paid.
  const other = await context.newPage();
  await other.goto('/shop/my-cart');
  await expect(other.getByText('My Cart (8)')).toBeVisible();
  await other.close();
  await bank.getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();

  const gift = outbox(backend.shop).find(({ to }) => to === 'noor@example.com')?.text ?? '';
  const [, number = '', pin = ''] = /Happy new home! AED 500.00: (\w+), PIN (\d+)/.exec(gift) ?? [];
  await page.goto('/shop/my-cart');
  await expect(page.getByText('My Cart (8)')).toBeVisible();
  await button(page, 'Gift Card').click();
  await page.getByPlaceholder('Gift card number').fill(number);
  await button(page, 'REDEEM').click();
  await page.getByLabel('Code', { exact: true }).fill(pin);
  await button(page, 'VERIFY').click();
  await expect(page.getByText('Mabrook')).toBeVisible();
});

const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
