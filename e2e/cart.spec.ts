import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer, completeSignIn } from './customer';
import { expect, test } from './fixtures';

test.beforeEach(async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/shop/my-cart', {
    customer: null,
    items: { [skuOf('armchair', 'mustard')]: 1 },
  });
  await expect(page.getByText('My Cart (1)')).toBeVisible();
});

test('the totals update when the quantity changes or an item is removed', async ({ page }) => {
  const total = page.getByText('AED 1,440', { exact: true }).last();
  await expect(page.getByText('You’re AED 280 away from a free gift')).toBeVisible();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByText('My Cart (2)')).toBeVisible();
  await expect(total).toBeVisible();
  await expect(page.getByText('away from a free gift')).toBeHidden();

  await page.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Item removed from your cart')).toBeVisible();
  await expect(page.getByText('Your cart is empty')).toBeVisible();
  await page.getByRole('button', { name: 'START SHOPPING' }).click();
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();
});

test('a guest who signs in at checkout continues with the order', async ({ page }) => {
  await page.getByRole('button', { name: 'CHECKOUT' }).click();
  await completeSignIn(page);
  await expect(page.getByRole('dialog', { name: /Delivery Date/ })).toBeVisible();
});
