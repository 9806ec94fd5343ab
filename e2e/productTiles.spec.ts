import { button } from './page';
import { expect, test } from './fixtures';

test('"ADD TO CART" in a list adds the product, or opens the offer it belongs to', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: 'ADD TO CART: Noor Accent Armchair, Mustard' }).click();
  await expect(button(page, 'Cart: 1')).toBeVisible();

  await page.goto('/ae/en/search?q=Layla+bed');
  await page.getByRole('button', { name: 'ADD TO CART: Layla Upholstered Bed' }).first().click();
  await expect(page).toHaveURL(/\/shop\/combo/);
});

test('a product promoted by a link can be opened from the top of the list', async ({ page }) => {
  await page.goto('/ae/en/furniture/living-room?promoSku=20110');
  await page.getByRole('button', { name: 'View Details' }).click();
  await expect(page).toHaveURL(/\/shop\/product\?.*productId=20110/);
});
