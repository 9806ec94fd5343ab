import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { button } from './page';
import { expect, test } from './fixtures';

const sofa = `/shop/product?productId=${skuOf('sofa', 'teal')}`;

/** What follows the first screenful is drawn then. */
async function scrollALittle(page: Page) {
  await expect(button(page, 'ADD TO CART').last()).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 500);
}

test.use({ permissions: ['geolocation', 'clipboard-read', 'clipboard-write'] });

test('a shopper reads the reviews, turns the sofa around and takes a coupon along', async ({
  page,
}) => {
  await page.goto(sofa);
  await button(page, '7 Review(s)').click();
  await expect(page.getByText('Ratings & Reviews')).toBeInViewport();

  await button(page, '360° view').first().click();
  const film = page.frameLocator('iframe').locator('video');
  await expect(film).toBeInViewport({ ratio: 0.9 });
  await film.hover();
  await page.mouse.down();
  await page.mouse.move(100, 300, { steps: 4 });
  await page.mouse.up();
  await expect(film).toHaveJSProperty('paused', true);

  await page.reload();
  await scrollALittle(page);
  await button(page, '10% off your order').click();
  await button(page, 'Copy').click();
  await expect(button(page, 'Copied')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('WELCOME10');
});

test.describe('in the middle of Dubai', () => {
  test.use({ geolocation: { latitude: 25.2, longitude: 55.27 } });

  test('who tells where they live hears when the sofa will be there', async ({ page }) => {
    await page.goto(sofa);
    await button(page, /Select your area$/).click();
    await button(page, 'CONFIRM').click();
    await scrollALittle(page);
    await expect(page.getByRole('button', { name: /^Deliver To .*Dubai/ })).toBeVisible();
    await expect(page.getByText(/^Order .* & get it by /)).toBeVisible();
  });
});
