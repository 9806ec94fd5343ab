/*
 * Tests the grid of ideas and the full-screen posts that open from it, including their videos,
 * product sheets and hotspots. The expected labels come from the backend's own data, and an index
 * into that list identifies a post in both views: as the name of a button in the grid, and as a
 * visible caption in the reels. Playback is judged by the state of the video elements, not by the
 * controls.
 */
import type { Page } from '@playwright/test';

import { ideas } from '../backend/data/ideas';
import { button, performTouchGesture, scrollTo } from './page';
import { expect, test } from './fixtures';

const getLabel = (index: number) => ideas[index]?.label.en ?? '';

/** The caption in the reels. The grid has no visible text. */
const caption = (page: Page, index: number) => page.getByText(getLabel(index), { exact: true });

/**
 * A positive distance moves the finger down, to the previous post, and a negative one moves it up,
 * to the next. With 600, it goes from y = 122 to y = 722, and with -600 the other way round.
 */
const swipe = (page: Page, distance: number) =>
  performTouchGesture(page, [
    { x: 195, y: 422 - distance / 2 },
    { x: 195, y: 422 + distance / 2 },
  ]);

/** The state of every video player on the page. */
const getPlayerStates = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((videos) =>
      (videos as HTMLVideoElement[]).map(({ paused }) => (paused ? 'paused' : 'playing')),
    );

const playToEnd = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => {
    // The last 0.1 seconds are really played, so the browser itself reports the end. The video
    // must have loaded its metadata by then, because the duration is NaN before.
    video.currentTime = video.duration - 0.1;
  });

async function openGrid(page: Page) {
  await page.goto('/');
  await button(page, 'Ideas').click();
  await expect(button(page, getLabel(0))).toBeVisible();
}

test('swiping moves between posts, and going back restores the scroll position of the grid', async ({
  page,
}) => {
  await openGrid(page);
  const last = ideas.length - 1;
  const thumbnail = button(page, getLabel(last));
  await scrollTo(page, thumbnail);
  // Measured after scrolling and before the tap, as this is the position that going back must
  // restore.
  const position = await thumbnail.boundingBox();

  await thumbnail.click();
  await expect(caption(page, last)).toBeVisible();
  await swipe(page, 600);
  await expect(caption(page, last - 1)).toBeVisible();
  await swipe(page, -600);
  await expect(caption(page, last)).toBeVisible();

  await button(page, 'Back').click();
  // This comparison isn't retried, so the position must be right as soon as the thumbnail is back.
  expect(await thumbnail.boundingBox()).toEqual(position);
});

test('only one video plays at a time, and the next post follows when it ends', async ({ page }) => {
  // The post after this one must exist and have no video, because the test ends by expecting a
  // page without any player.
  const videoIndex = ideas.findIndex(({ video }) => video);
  await openGrid(page);
  await button(page, getLabel(videoIndex)).click();
  // Comparing the whole list also shows that no other post has a player on the page.
  await expect.poll(() => getPlayerStates(page)).toEqual(['playing']);

  await button(page, 'Pause video').click();
  expect(await getPlayerStates(page)).toEqual(['paused']);
  await button(page, 'Play video').click();
  await expect.poll(() => getPlayerStates(page)).toEqual(['playing']);

  await button(page, 'Collections').click();
  await expect.poll(() => getPlayerStates(page)).toEqual(['paused']);
  // Clicks outside the sheet to close it, which resumes the video that opening it has paused.
  await page.mouse.click(195, 100);
  await expect.poll(() => getPlayerStates(page)).toEqual(['playing']);

  await playToEnd(page);
  await expect(caption(page, videoIndex + 1)).toBeVisible();
  await expect.poll(() => getPlayerStates(page)).toEqual([]);
});

test('a shared link opens its post, and "ADD ALL TO THE CART" reports unavailable products', async ({
  page,
}) => {
  // The post is selected by the parameter without a value, and the tracking parameter after it
  // must not interfere.
  await page.goto('/ae/en/reels?kitchen&utm_source=friend');
  await expect(page.getByText('Open shelf, open house')).toBeVisible();
  await button(page, 'Collections').click();
  const products = page.getByRole('dialog', { name: 'Collections' });
  await products
    .getByRole('button', { name: 'ADD TO CART: Ember 7-Piece Cookware Set, Black' })
    .click();
  await button(page, 'CONTINUE SHOPPING').click();
  await expect(products.getByText('√')).toHaveCount(1);

  await products.getByRole('button', { name: 'ADD ALL TO THE CART' }).click();
  await expect(page.getByText('1 of 2 products added')).toBeVisible();
  await page.mouse.click(195, 100);
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  // The counter still shows 1, although the cookware was added on its own before “ADD ALL TO THE
  // CART” was pressed.
  await expect(button(page, 'Cart: 1')).toBeVisible();
});

test('hotspots open a product or a list of similar ones', async ({ page }) => {
  await openGrid(page);
  await button(page, 'After sunset').click();
  await button(page, 'Brass accents').click();
  const list = page.getByRole('dialog', { name: 'Brass accents' });
  const product = list.getByRole('button', { name: /, Brass$/ }).first();
  await product.hover();
  // Scrolling must not reach the carousel below the sheet, which would unmount it.
  await page.mouse.wheel(20, 0);
  await product.click();
  await expect(page).toHaveURL(/\/shop\/product\?/);
  await page.goBack();
  // The sheet must still be open after returning from the product. It is then closed by clicking
  // outside, to reach the next hotspot.
  await expect(list).toBeVisible();
  await page.mouse.click(195, 100);

  await button(page, 'Round mirror').click();
  await expect(page).toHaveURL(/\/shop\/product\?/);
  await page.goBack();
  await expect(caption(page, 0)).toBeVisible();
});
