/*
 * Takes made-to-measure sizes, wastage and installation from the product page into the cart. The
 * sizes typed in one step stay in the form for the next, so the fills can't be reordered freely.
 * The expected prices and areas depend on the products in the backend's data, from which the
 * product pages to open are also looked up.
 */
import type { Page } from '@playwright/test';

import { products, skuOf } from '../backend/data/products';
import { button } from './page';
import { expect, test } from './fixtures';

/**
 * Gives undefined if no product of the kind can be cut to size. The page address would then
 * contain the text "undefined" instead of failing here.
 */
const findCutToSizeSku = (kind: string) =>
  products.find((product) => product.kind === kind && product.cutToSize)?.sku;
/**
 * Matches the start of the accessible name, so a label may go on after the given word.
 */
const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name: new RegExp(`^${name}`) });

test('a mattress can be made to measure, unless it’s available in that size', async ({ page }) => {
  await page.goto(`/shop/product?productId=${skuOf('mattress', 'white')}`);
  await button(page, 'Customize Here').click();
  // One below the minimum of 50.
  await field(page, 'Width').fill('49');
  await expect(page.getByText('Width should be at least 50')).toBeVisible();
  // The decimal form still has to match the predefined size, so 160.0 must count as 160.
  await field(page, 'Width').fill('160.0');
  await field(page, 'Length').fill('200');
  await expect(page.getByText('This item is already available in predefined size')).toBeVisible();
  await expect(button(page, 'ADD TO CART').last()).toBeDisabled();

  // The length of 200 is kept from above, so 2 m × 1.5 m gives the 3 m² expected in the cart.
  await field(page, 'Width').fill('150');
  await expect(page.getByText('AED 858', { exact: true })).toBeVisible();
  await button(page, 'ADD TO CART').last().click();
  await page.getByRole('dialog').getByRole('button', { name: 'GO TO CART' }).click();
  await expect(page.getByText('Mattress: 3 m² (Length: 200 cm, Width: 150 cm)')).toBeVisible();
});

test('the price of a grass carpet includes wastage and installation', async ({ page }) => {
  await page.goto(`/shop/product?productId=${findCutToSizeSku('grass-carpet')}`);
  await expect(page.getByText('Total area : 32m² (30m² + wastage: 2m²)')).toBeVisible();
  await page.getByRole('switch').click();
  await expect(page.getByText('AED 2,016', { exact: true })).toBeVisible();

  await field(page, 'Width').clear();
  // Types key by key, unlike `fill`, so that reformatting during input would show. The text has to
  // stay 9.50 until the field loses focus, and only then become 10.
  await field(page, 'Width').pressSequentially('9.50');
  await expect(field(page, 'Width')).toHaveValue('9.50');
  await field(page, 'Length').focus();
  await expect(field(page, 'Width')).toHaveValue('10');
  await button(page, 'ADD TO CART').last().click();
  // The rounded width leads to the same total as before the edit.
  await expect(page.getByRole('dialog').getByText('AED 2,016')).toBeVisible();
});

test('assembly is added on the product page and changed in the cart', async ({ page }) => {
  await page.goto(`/shop/product?productId=${skuOf('desk', 'oak')}`);
  await page.getByRole('switch').click();
  await button(page, 'ADD TO CART').last().click();
  await page.getByRole('dialog').getByRole('button', { name: 'GO TO CART' }).click();

  // The cart starts with the assembly chosen on the product page. It has to be removed before the
  // button for adding an installation is used.
  await button(page, /^Remove: Home assembly/).click();
  await button(page, /^ADD INSTALLATION: /).click();
  const sheet = page.getByRole('dialog', { name: 'Choose Your Installation Type' });
  await sheet.getByRole('radio', { name: 'Home assembly and wall fixing' }).click();
  await button(page, 'ADD INSTALLATION').last().click();
  await expect(page.getByText('AED 741').last()).toBeVisible();
});
