/*
 * Stacks a free item, a combo, a free gift, a gift card, a coupon and assembly charges in one
 * cart, then places the order with cash on delivery. Each step builds on the cart left by the one
 * before, so the item counts and the final total hold only for this order of steps. The last check
 * compares the confirmation with the amount seen at checkout.
 */
import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

test('with all types of offers combined, the confirmation shows the same total as the checkout', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/my-cart', {
    items: { [skuOf('dressing-table', 'white')]: 1, [skuOf('towel-set', 'white')]: 1 },
  });

  await page.getByRole('button', { name: 'Add Your Free Item' }).click();
  await page.getByRole('button', { name: /^ADD TO CART: .*Sage/ }).click();
  // The two items from the start plus the free one.
  await expect(page.getByText('My Cart (3)')).toBeVisible();

  await page.goto(`/shop/product?productId=${skuOf('bed', 'oatmeal')}`);
  await button(page, 'ADD TO CART').click();
  await expect(page.getByText('Ridge Chest of Drawers, Oak')).toBeVisible();
  await button(page, 'ADD YOUR COMBO').click();
  await expect(page.getByText('Items added successfully')).toBeVisible();

  await page.goto('/shop/my-cart');
  await button(page, 'ADD YOUR FREE GIFT').click();
  // The bed, its combo and the gift bring the count from 3 to 9.
  await expect(page.getByText('My Cart (9)')).toBeVisible();
  await expect(page.getByText('Congrats... you got a')).toBeVisible();
  // Waits for the message to go away again. Checking this without first seeing it would pass
  // before it had even appeared.
  await expect(page.getByText('Congrats... you got a')).toBeHidden();

  await button(page, 'Gift Card').click();
  await page.getByPlaceholder('Gift card number').fill('VG1000000002');
  await button(page, 'REDEEM').click();
  await page.getByLabel('Code', { exact: true }).fill('2468');
  await button(page, 'VERIFY').click();
  // The card is used up completely: 500 redeemed, nothing left.
  await expect(page.getByText('Redeem AED 500 | Balance AED 0').first()).toBeVisible();
  await expect(page.getByText('Mabrook')).toBeHidden();
  await page.getByRole('tab', { name: 'Coupons & Offers' }).click();
  await button(page, 'Apply WELCOME10').click();
  // The celebration belongs to the coupon; the gift card before it must not show one.
  await expect(page.getByText('Mabrook')).toBeVisible();
  await expect(page.getByText('Mabrook')).toBeHidden();
  await page.keyboard.press('Escape');

  await button(page, 'CHECKOUT').click();
  await page.getByRole('dialog').getByRole('button', { name: 'SKIP', exact: true }).click();
  await button(page, 'add assembly charges?').click();
  await page.getByRole('checkbox', { name: /Rimal Living/ }).click();
  await button(page, 'UPDATE ASSEMBLY CHARGES').click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();

  // A locator is evaluated anew on each use, so this one finds the amount at checkout and later on
  // the confirmation.
  const total = page.getByText('AED 2,795.50', { exact: true });
  await expect(total.first()).toBeVisible();
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  await expect(total.last()).toBeVisible();
});
