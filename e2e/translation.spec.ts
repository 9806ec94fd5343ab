import { openAsReturningCustomer } from './customer';
import { expect, test } from './fixtures';
import { button } from './page';

test.use({ isTranslated: true });

test('in a translated shop, a customer chooses another colour, uses points, and pays in instalments', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/');
  await button(page, 'Armchairs').click();
  await button(page, 'Noor Accent Armchair, Mustard').first().click();
  await page.getByRole('radio', { name: 'Teal' }).click();
  await button(page, 'ADD TO CART').click();
  await page.getByRole('dialog').getByRole('button', { name: 'GO TO CART' }).click();
  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await expect(page.getByText('My Cart (2)')).toBeVisible();
  await button(page, 'CHECKOUT').click();
  await page.getByRole('dialog').getByRole('button', { name: 'SKIP', exact: true }).click();

  await page.getByRole('radio', { name: 'Credit or debit card' }).click();
  await page.getByRole('switch', { name: /^Monthly instalments/ }).click();
  await expect(page.getByRole('radio', { name: '3 months AED 480.00/month' })).toBeChecked();
  await page.getByRole('switch', { name: 'Tovra Points' }).click();
  await expect(page.getByRole('radio', { name: '3 months AED 438.67/month' })).toBeChecked();
  await page.getByPlaceholder('CVV').fill('123');
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
});
