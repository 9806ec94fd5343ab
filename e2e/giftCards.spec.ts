/*
 * Buys a gift card through two failed payments and an approved one, then redeems it with the
 * number and PIN from the message in the backend's outbox. Every step continues from the state the
 * previous one left behind, so the order can't change. The cart holds eight cushions from the
 * start, and its title is compared during the pending payment and again before redeeming.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { outbox } from '../backend/shop/outbox';
import { openAsReturningCustomer } from './customer';
import { button, type } from './page';
import { expect, test } from './fixtures';

const items = { [skuOf('cushion', 'teal')]: 8 };

test('a gift card can be bought after a declined payment and redeemed, and leaves the cart unchanged', async ({
  page,
  backend,
  context,
}) => {
  await openAsReturningCustomer(
    page,
    backend,
    `/shop/product?productId=${skuOf('gift-card', 'gold')}`,
    { items },
  );
  await option(page, 'AED 500').click();
  await expect(option(page, 'AED 500')).toBeChecked();
  await option(page, 'Teal').click();
  await page.getByPlaceholder('Name', { exact: true }).fill('Noor');
  await page.getByPlaceholder('Email').fill('noor@example.com');
  await page.getByPlaceholder('Add a message').fill('Happy new home!');
  await button(page, 'CONTINUE').click();
  await expect(page.getByPlaceholder('First name')).toHaveValue('Layla');
  await button(page, 'CONTINUE').click();

  // This number is refused right after submitting. The one used from here on leads to a page with
  // “Approve” and “Decline” instead.
  await fillCard(page, '4111111111150002');
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect(page.getByText('Payment not completed')).toBeVisible();
  // Only the card number is entered again, so this attempt relies on the expiry date and CVV still
  // being in the form.
  await type(page.getByPlaceholder('Card number'), '4111111111140003');
  await button(page, 'PROCEED TO PAYMENT').click();
  await button(page, 'Decline').click();

  await expect(page.getByText('To : Noor')).toBeVisible();
  await fillCard(page, '4111111111140003');
  await button(page, 'PROCEED TO PAYMENT').click();
  await expect(button(page, 'Approve')).toBeVisible();
  // Opening the cart in another tab doesn’t cancel the payment.
  const otherTab = await context.newPage();
  await otherTab.goto('/shop/my-cart');
  await expect(otherTab.getByText('My Cart (8)')).toBeVisible();
  await otherTab.close();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();

  // A missing or different message doesn't throw here. It leaves number and pin empty, and the
  // redemption below fails instead.
  const giftMessage = outbox(backend.shop).find(({ to }) => to === 'noor@example.com')?.text ?? '';
  const [, number = '', pin = ''] =
    /Happy new home! Your Velmora Home gift card for AED 500.00: (\w+), PIN (\d+)/.exec(
      giftMessage,
    ) ?? [];
  await page.goto('/shop/my-cart');
  await expect(page.getByText('My Cart (8)')).toBeVisible();
  await button(page, 'Gift Card').click();
  await page.getByPlaceholder('Gift card number').fill(number);
  await button(page, 'REDEEM').click();
  await page.getByLabel('Code', { exact: true }).fill(pin);
  await button(page, 'VERIFY').click();
  await expect(page.getByText('Mabrook')).toBeVisible();
});

async function fillCard(page: Page, number: string) {
  await page.getByPlaceholder('Card number').fill(number);
  await page.getByPlaceholder('MM/YY').fill('0130');
  await page.getByPlaceholder('CVV').fill('123');
}

/**
 * Without exact, names match by substring, so “AED 500” would also match an option such as “AED
 * 5000”.
 */
const option = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
