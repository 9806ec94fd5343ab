import { skuOf } from '../backend/data/products';
import { button, scrollTo } from './page';
import { expect, test } from './fixtures';

const getProductUrl = (sku: string) => `/shop/product?productId=${sku}`;

test('a sofa is added together with a matching armchair in another colour', async ({ page }) => {
  await page.goto(getProductUrl(skuOf('sofa', 'teal')));
  const add = button(page, 'ADD: Noor Accent Armchair, Teal');
  await scrollTo(page, add);
  await button(page, 'Colour: Teal, Noor Accent Armchair, Teal').click();
  await page.getByRole('dialog').getByRole('radio', { name: 'Rust' }).click();
  await button(page, 'ADD: Noor Accent Armchair, Rust').click();
  await button(page, 'ADD 2 ITEMS TO THE CART').click();

  await expect(page.getByText('Items added to your cart')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'GO TO CART' }).click();
  await expect(page.getByText('My Cart (2)')).toBeVisible();
  await expect(page.getByText('Noor Accent Armchair, Rust').last()).toBeVisible();
});

test('items can be removed from a sofa set before adding it to the cart', async ({ page }) => {
  await page.goto(getProductUrl('70100'));
  await page.getByRole('checkbox', { name: 'Noor Accent Armchair, Oatmeal' }).click();
  await expect(page.getByText('3 + 1 Seater at')).toBeVisible();
  await button(page, 'BUY THIS SET').click();
  await expect(page.getByText('Added to your Cart')).toBeVisible();
  await expect(page.getByRole('dialog').getByText('AED 2,560')).toBeVisible();
});

test('the home page shows recently viewed products, latest first', async ({ page }) => {
  for (const colour of ['mustard', 'teal']) {
    await page.goto(getProductUrl(skuOf('armchair', colour)));
    await button(page, 'ADD TO CART').click({ trial: true });
  }
  await page.goto('/');
  await scrollTo(page, page.getByText('Recently viewed'));
  const viewed = page.getByRole('button', { name: /^ADD TO CART: Noor Accent Armchair/ });
  await expect(viewed.first()).toHaveAccessibleName(/Teal/);
  await expect(viewed.last()).toHaveAccessibleName(/Mustard/);
});
