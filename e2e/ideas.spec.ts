import type { Page } from '@playwright/test';

import { ideas } from '../backend/data/ideas';
import { button, performTouchGesture, scrollTo } from './page';
import { expect, test } from './fixtures';

const labelAt = (place: number) => ideas[place]?.label.en ?? '';

/** The post that the reels show; the grid has no texts. */
const shown = (page: Page, place: number) => page.getByText(labelAt(place), { exact: true });

/** A finger that moves up or down over the middle of the screen. */
const swipe = (page: Page, by: number) =>
  performTouchGesture(page, [
    { x: 195, y: 422 - by / 2 },
    { x: 195, y: 422 + by / 2 },
  ]);

/** What each player does: there must be no more than one. */
const players = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((found) =>
      (found as HTMLVideoElement[]).map(({ paused }) => (paused ? 'rests' : 'plays')),
    );

const playToEnd = (page: Page) =>
  page.locator('video').evaluate((film: HTMLVideoElement) => {
    film.currentTime = film.duration - 0.1;
  });

async function openGrid(page: Page) {
  await page.goto('/');
  await button(page, 'Ideas').click();
  await expect(button(page, labelAt(0))).toBeVisible();
}

test('a post opens from its picture, the next follows the finger, and the way back leads to its place', async ({
  page,
}) => {
  await openGrid(page);
  const last = ideas.length - 1;
  const picture = button(page, labelAt(last));
  await scrollTo(page, picture);
  const place = await picture.boundingBox();

  await picture.click();
  await expect(shown(page, last)).toBeVisible();
  await swipe(page, 600);
  await expect(shown(page, last - 1)).toBeVisible();
  await swipe(page, -600);
  await expect(shown(page, last)).toBeVisible();

  await button(page, 'Back').click();
  expect(await picture.boundingBox()).toEqual(place);
});

test('one film plays at a time, rests when asked, and leads on to the next post', async ({
  page,
}) => {
  const film = ideas.findIndex(({ video }) => video);
  await openGrid(page);
  await button(page, labelAt(film)).click();
  await expect.poll(() => players(page)).toEqual(['plays']);

  await button(page, 'Pause video').click();
  expect(await players(page)).toEqual(['rests']);
  await button(page, 'Play video').click();
  await expect.poll(() => players(page)).toEqual(['plays']);

  await button(page, 'Collections').click();
  await expect.poll(() => players(page)).toEqual(['rests']);
  await page.mouse.click(195, 100);
  await expect.poll(() => players(page)).toEqual(['plays']);

  await playToEnd(page);
  await expect(shown(page, film + 1)).toBeVisible();
  await expect.poll(() => players(page)).toEqual([]);
});

test('a shared link opens its post, whose products go into the cart as far as there are any', async ({
  page,
}) => {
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
  await expect(button(page, 'Cart: 1')).toBeVisible();
});

test('marks lead to a product, and to more of its kind', async ({ page }) => {
  await openGrid(page);
  await button(page, 'After sunset').click();
  await button(page, 'Everything in brass').click();
  const list = page.getByRole('dialog', { name: 'Everything in brass' });
  const product = list.getByRole('button', { name: /, Brass$/ }).first();
  await product.hover();
  // The pictures under the sheet would turn, and take it along.
  await page.mouse.wheel(20, 0);
  await product.click();
  await expect(page).toHaveURL(/\/shop\/product\?/);
  await page.goBack();
  await expect(list).toBeVisible();
  await page.mouse.click(195, 100);

  await button(page, 'Round mirror').click();
  await expect(page).toHaveURL(/\/shop\/product\?/);
  await page.goBack();
  await expect(shown(page, 0)).toBeVisible();
});
