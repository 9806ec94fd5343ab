import type { FrameLocator, Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { guestAddress } from '../backend/testing';
import { openAsReturningCustomer, signIn } from './customer';
import { button, type } from './page';
import { expect, type Backend, test } from './fixtures';

const home = {
  ...guestAddress,
  address2: 'Dubai Marina',
  latitude: 25.08,
  longitude: 55.14,
  countryCode: 'AE',
  mapData: 'Dubai Marina',
  plusCode: '3492+XX',
  flatNo: '12',
  addressType: 'home',
};
const goods = { [skuOf('cushion', 'teal')]: 8 };

test('a card is declined, the next one is checked by its bank, and no one else learns its number', async ({
  page,
  backend,
}) => {
  const told: string[] = [];
  page.on('request', (request) => {
    const text = decodeURIComponent(request.url()) + (request.postData() ?? '');
    if (/4111.?1111.?11/.test(text)) told.push(new URL(request.url()).pathname);
  });
  await checkOut(page, backend, 'Credit or debit card');
  await button(page, '+ Add New Card').click();
  await page.getByPlaceholder('Card number').fill('4111111111150002');
  await page.getByPlaceholder('MM/YY').fill('0130');
  await page.getByPlaceholder('CVV').fill('12');
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Please check the CVV')).toBeVisible();
  await type(page.getByPlaceholder('CVV'), '123');
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Payment not completed')).toBeVisible();

  await type(page.getByPlaceholder('Card number'), '4111111111140003');
  await button(page, 'PLACE ORDER').click();
  await provider(page).getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();

  expect([...new Set(told)]).toEqual(['/payments/tokenization']);
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(kept).not.toMatch(/4111.?1111.?11/);
});

test('who leaves the page of a provider finds the cart as it was; who has paid there finds the order', async ({
  page,
  backend,
}) => {
  const pay = async (method: string) => {
    const row = page.getByRole('radio', { name: method });
    await expect(row).toBeInViewport();
    await row.click();
    await expect(button(page, 'PLACE ORDER')).toBeEnabled();
    await button(page, 'PLACE ORDER').click();
    await expect(provider(page).getByRole('button', { name: 'Approve' })).toBeVisible();
  };
  await checkOut(page, backend, 'Tabby: 4 payments');
  await pay('Tabby: 4 payments');
  await provider(page).getByRole('button', { name: 'Decline' }).click();
  await pay('Tamara: 3 payments');
  await page.goBack();
  await pay('Cashew: 6 payments');
  await page.reload();

  await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
  const isSeen = page.waitForResponse(/logs\/push/);
  await button(page, 'PLACE ORDER').click();
  await isSeen;
  backend.faults.set({ service: 'payments', kind: 'lost', times: 1 });
  await provider(page).getByRole('button', { name: 'Approve' }).click();
  await expect(provider(page).getByText('Gateway timeout')).toBeVisible();
  await button(page, 'Back').last().click();
  await button(page, 'Cancel payment').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  await button(page, 'CONTINUE SHOPPING').click();
  await expect(page).toHaveURL('/');
});

test('a guest pays while another tab shows the cart; what is not paid there is found after signing in', async ({
  page,
  backend,
  context,
}) => {
  const openPage = async () => {
    await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
    await expect(button(page, 'PLACE ORDER')).toBeEnabled();
    await button(page, 'PLACE ORDER').click();
    await expect(provider(page).getByRole('button', { name: 'Approve' })).toBeVisible();
  };
  const guest = { customer: null, items: goods };
  await openAsReturningCustomer(page, backend, '/shop/my-cart', guest);
  await page.evaluate((kept) => Object.assign(localStorage, kept), {
    VL_ONLINE_GUEST_EMAIL_V2: 'huda@example.com',
    GUEST_USER_SHIPPING_ADDRESS: JSON.stringify(home),
  });
  await page.goto('/shop/checkout');
  await openPage();
  const other = await context.newPage();
  await other.goto('/shop/my-cart');
  await expect(other.getByText('You’re paying for this order in another tab')).toBeVisible();
  await provider(page).getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  await expect(other.getByText('Your cart is empty')).toBeVisible();

  await other.close();
  await openAsReturningCustomer(page, backend, '/shop/checkout', guest);
  await openPage();
  await page.close();
  const later = await context.newPage();
  await signIn(later);
  await later.goto('/shop/my-cart');
  await expect(later.getByText('My Cart (8)')).toBeVisible();
});

async function checkOut(page: Page, shop: Backend, method: string) {
  await openAsReturningCustomer(page, shop, '/shop/checkout', { items: goods });
  await page.getByRole('radio', { name: method }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
}

const provider = (page: Page): FrameLocator => page.frameLocator('iframe[title="Payment"]');
