import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button, title } from './page';
import { expect, test } from './fixtures';

test('a customer checks an item during checkout, and schedules its installation after ordering', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/checkout', {
    items: { [skuOf('desk', 'oak')]: 2 },
  });
  await page.getByRole('dialog').getByRole('button', { name: 'SKIP', exact: true }).click();
  await expect(page.getByText('Qty 2')).toBeVisible();
  await button(page, 'Haven Writing Desk, Oak').click();
  await expect(title(page, 'Haven Writing Desk, Oak')).toBeVisible();
  await page.goBack();

  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
  await button(page, 'PLACE ORDER').click();
  await button(page, 'Set installation date').click();
  await expect(page.frameLocator('iframe').getByText('layla@example.com')).toBeVisible();
  await page.goBack();
  await button(page, 'CONTINUE SHOPPING').click();
  await expect(button(page, 'Home')).toBeVisible();
});
