import type { Page } from '@playwright/test';

import { button } from './page';
import { expect, test } from './fixtures';

/** Pulls a banner sideways, as a finger does. */
async function swipe(page: Page, banner: string, by: number) {
  const held = button(page, banner);
  await held.hover();
  const { x, y, width, height } = (await held.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + by, y + height / 2, { steps: 8 });
  await page.mouse.up();
}

const isSilent = (page: Page) =>
  page.locator('video').evaluate((film: HTMLVideoElement) => (film.paused ? 'rests' : film.muted));

test('a film plays in its banner, with sound for who wants it, and rests out of view', async ({
  page,
}) => {
  await page.goto('/');
  await swipe(page, 'Summer Sale', -240);
  await expect.poll(() => isSilent(page)).toBe(true);
  await button(page, 'Unmute').click();
  expect(await isSilent(page)).toBe(false);

  await page.getByRole('heading', { name: 'New in' }).scrollIntoViewIfNeeded();
  await expect.poll(() => isSilent(page)).toBe('rests');
});

test('a banner of two rooms leads to two lists, and one with a button by it alone', async ({
  page,
}) => {
  await page.goto('/');
  await swipe(page, 'Summer Sale', -240);
  await swipe(page, 'Shop the room', -240);
  const banner = button(page, 'Sofas and Beds');
  await banner.click({ position: { x: 300, y: 200 } });
  await expect(page).toHaveURL(/products.*bedroom%2Fbeds/);
  await page.goBack();
  await banner.click({ position: { x: 80, y: 200 } });
  await expect(page).toHaveURL(/products.*living-room%2Fsofas/);
  await page.goBack();

  await swipe(page, 'Sofas and Beds', -240);
  await button(page, 'Shop outdoor').click();
  await expect(page).toHaveURL(/products.*outdoor/);
});
