import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { performTouchGesture, type Point } from './page';
import { expect, test } from './fixtures';

test('a shopper looks closely at an armchair, takes another colour and buys two', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: 'Noor Accent Armchair, Mustard' }).first().click();
  await expect(page.getByText(`Item code: ${skuOf('armchair', 'mustard')}`)).toBeVisible();

  await page.getByRole('button', { name: 'Enlarge photo' }).click();
  const viewer = page.getByRole('dialog', { name: 'Enlarge photo' });
  await expect(viewer.getByText('1/5')).toBeVisible();
  await viewer.getByRole('button', { name: 'Close' }).click();
  await expect(viewer).toBeHidden();

  await page.getByRole('radio', { name: 'Teal' }).click();
  await expect(page.getByText(`Item code: ${skuOf('armchair', 'teal')}`)).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Teal' })).toBeChecked();

  await page.getByRole('button', { name: 'Increase quantity' }).click();
  await page.getByRole('button', { name: 'ADD TO CART', exact: true }).click();
  const added = page.getByText('Added to your Cart');
  await expect(added).toBeVisible();
  await expect(page.getByText('AED 1,440')).toBeVisible();

  const { y = 0 } = (await added.boundingBox()) ?? {};
  await performTouchGesture(page, [
    { x: 60, y },
    { x: 60, y: 800 },
  ]);
  await expect(added).toBeHidden();
});

test('two fingers make a picture larger; one then moves it, and turns to the next no more', async ({
  page,
}) => {
  await page.goto(`/shop/product?productId=${skuOf('armchair', 'rust')}`);
  await page.getByRole('button', { name: 'Enlarge photo' }).click();
  const viewer = page.getByRole('dialog', { name: 'Enlarge photo' });
  const place = async () =>
    (await viewer.locator('img').first().boundingBox()) ?? { x: 0, width: 0 };
  await expect.poll(async () => (await place()).width).toBe(390);

  await slide(page, [190, 120], [210, 280]);
  await expect.poll(async () => (await place()).width).toBeGreaterThan(1000);
  const { x } = await place();
  await slide(page, [300, 100]);
  await expect.poll(async () => (await place()).x).toBeLessThan(x - 150);
  await expect(viewer.getByText('1/4')).toBeVisible();

  await page.touchscreen.tap(200, 400);
  await page.touchscreen.tap(200, 400);
  await expect.poll(async () => (await place()).width).toBe(390);
  await slide(page, [300, 100]);
  await expect(viewer.getByText('2/4')).toBeVisible();
});

/** Fingers that move sideways across the middle of the screen, each from one place to another. */
const slide = (page: Page, ...fingers: [from: number, to: number][]) =>
  performTouchGesture(
    page,
    ...fingers.map(([from, to]): [Point, Point] => [
      { x: from, y: 400 },
      { x: to, y: 400 },
    ]),
  );
