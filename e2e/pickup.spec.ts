/*
 * Covers Click & Collect from choosing a store to the order details, and the ways back to home
 * delivery. Each test starts with `selectPickupStore`, which ends at the checkout with the store
 * and collector confirmed. From there, the tests leave and reload the checkout, switch the
 * delivery method by hand, or change the cart behind the page's back.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { fillCart } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, type Backend, test } from './fixtures';

test('a Click & Collect order shows its store and the person collecting it', async ({
  page,
  backend,
}) => {
  await selectPickupStore(page, backend);
  await page.goto('/shop/my-cart');
  await button(page, 'CHECKOUT').click();
  // The choice has to survive leaving the checkout for the cart, and then a reload as well.
  await expect(page.getByRole('radio', { name: 'Click & Collect' })).toBeChecked();
  await page.reload();
  await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
  await button(page, 'PLACE ORDER').click();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();

  await page.goto('/shop/orders');
  await expect(page.getByText(/#AECNC\d+/)).toBeVisible();
  await button(page, /^Order Details/)
    .first()
    .click();
  // The store and the collector's name were entered before the order, so finding them here shows
  // that they were saved with it.
  await expect(page.getByText('Velmora Home, Yas Island').last()).toBeVisible();
  await expect(page.getByText('Sara Haddad').last()).toBeVisible();
});

test('switching from pickup to home delivery makes cash on delivery available', async ({
  page,
  backend,
}) => {
  await selectPickupStore(page, backend);
  // Proves that the option is missing with pickup, so that its use after the switch means
  // something.
  await expect(page.getByRole('radio', { name: 'Cash on delivery' })).toBeHidden();
  await page.getByRole('radio', { name: 'Home Delivery' }).click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  // The order has to carry the customer's home address, not the store's.
  await expect(page.getByText(/Al Wasl Road/).last()).toBeVisible();
});

test('the checkout switches to home delivery if an item without pickup is added on another device', async ({
  page,
  backend,
}) => {
  await selectPickupStore(page, backend);
  // Changes the cart directly in the backend. The open page isn't told, just as if another device
  // had added the item.
  fillCart(backend.shop, { items: { [skuOf('dressing-table', 'white')]: 1 } });
  await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
  await button(page, 'SKIP').click();
  // The total has to include the added item, although the page was loaded before it.
  await expect(page.getByText('AED 1,216').last()).toBeVisible();
});

/**
 * Enters only the collector's first name and leaves the other fields as the form offers them. The
 * listener for the shipments is set up before the click on CONTINUE, as a quick response would
 * otherwise be missed.
 */
async function selectPickupStore(page: Page, backend: Backend) {
  const items = { [skuOf('cushion', 'teal')]: 8 };
  await openAsReturningCustomer(page, backend, '/shop/checkout', { items });
  await page.getByRole('radio', { name: 'Click & Collect' }).click();
  await page.getByRole('radio', { name: 'Velmora Home, Yas Island' }).click();
  await button(page, 'SELECT STORE').click();
  await page.getByPlaceholder('First name').fill('Sara');
  // Otherwise, the delivery times could already include items that a test adds afterwards.
  const shipments = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('calculateShipments')),
  );
  await button(page, 'CONTINUE').click();
  await shipments;
  await expect(page.getByText('Yas Drive, Yas Island, Abu Dhabi')).toBeVisible();
}
