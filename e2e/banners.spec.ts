import type { Page } from '@playwright/test';

import { button } from './page';
import { expect, test } from './fixtures';

async function swipe(page: Page, banner: string, distance: number) {
  const slide = button(page, banner);
  await slide.hover();
  const { x, y, width, height } = (await slide.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 8 });
  await page.mouse.up();
}

const getPlaybackState = (page: Page) =>
  page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => (video.paused ? 'paused' : video.muted));

test('a banner video starts muted and pauses when it’s scrolled out of view', async ({ page }) => {
  await page.goto('/');
  await swipe(page, 'Summer Sale', -240);
  await expect.poll(() => getPlaybackState(page)).toBe(true);
  await button(page, 'Unmute').click();
  expect(await getPlaybackState(page)).toBe(false);

  await page.getByRole('heading', { name: 'New in' }).scrollIntoViewIfNeeded();
  await expect.poll(() => getPlaybackState(page)).toBe('paused');
});

test('a split banner opens two lists, and a button on a banner opens its own', async ({ page }) => {
  await page.goto('/');
  await swipe(page, 'Summer Sale', -240);
  await swipe(page, 'Shop the room', -240);
  await button(page, 'Sofas and Beds 2 / 2').click();
  await expect(page).toHaveURL(/products.*bedroom%2Fbeds/);
  await page.goBack();
  await button(page, 'Sofas and Beds 1 / 2').click();
  await expect(page).toHaveURL(/products.*living-room%2Fsofas/);
  await page.goBack();

  await swipe(page, 'Sofas and Beds 2 / 2', -240);
  await button(page, 'Shop outdoor').click();
  await expect(page).toHaveURL(/products.*outdoor/);
});
