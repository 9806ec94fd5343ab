/*
 * Checks the extras of a sofa's product page: reviews, the 360° video, a coupon to copy and the
 * delivery date for an area. Content further down loads only on scrolling, so the tests call
 * `scrollBelowFold` before they use it. The clipboard and the location need browser permissions,
 * which are granted for all tests here.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { button } from './page';
import { expect, test } from './fixtures';

const sofa = `/shop/product?productId=${skuOf('sofa', 'teal')}`;

/** Loads the content below the fold. */
async function scrollBelowFold(page: Page) {
  // Scrolling before the page has rendered would have no effect.
  await expect(button(page, 'ADD TO CART').last()).toBeVisible();
  // The wheel acts on whatever is under the pointer, so the pointer is first moved over the page.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 500);
}

test.use({ permissions: ['geolocation', 'clipboard-read', 'clipboard-write'] });

test('the product page has reviews, a 360° view and a coupon code to copy', async ({ page }) => {
  await page.goto(sofa);
  await button(page, '7 Review(s)').click();
  await expect(page.getByText('Ratings & Reviews')).toBeInViewport();

  await button(page, '360° view').first().click();
  const video = page.frameLocator('iframe').locator('video');
  await expect(video).toBeInViewport({ ratio: 0.9 });
  await expect(video).toHaveJSProperty('paused', false);

  // Leaves the 360° view by starting the page afresh.
  await page.reload();
  await scrollBelowFold(page);
  await button(page, '10% off your order').click();
  await button(page, 'Copy').click();
  await expect(button(page, 'Copied')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('WELCOME10');
});

test.describe('in the middle of Dubai', () => {
  // Applies only to this group. The test confirms the area without choosing another one, so the
  // expected Dubai rests on this position.
  test.use({ geolocation: { latitude: 25.2, longitude: 55.27 } });

  test('choosing an area shows the delivery date', async ({ page }) => {
    await page.goto(sofa);
    await button(page, /Select your area$/).click();
    await button(page, 'CONFIRM').click();
    await scrollBelowFold(page);
    await expect(page.getByRole('button', { name: /^Deliver To .*Dubai/ })).toBeVisible();
    await expect(page.getByText(/^Order .* & get it by /)).toBeVisible();
  });
});
