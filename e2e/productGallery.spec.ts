/*
 * Uses the photo viewer with keys, a pinch, a drag and a double tap, and follows a purchase from
 * the list to the message about the added items. Gestures go through `moveFingers` or directly to
 * `performTouchGesture`, while zoom and panning are read from the bounding box of the viewer's
 * first image. The zoom test is one chain: each gesture starts from the state the last one left.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { performTouchGesture, type Point } from './page';
import { expect, test } from './fixtures';

test('a customer views the photos, changes the colour and adds two items to the cart', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: 'Noor Accent Armchair, Mustard' }).first().click();
  await expect(page.getByText(`Item code: ${skuOf('armchair', 'mustard')}`)).toBeVisible();

  await page.getByRole('button', { name: 'Enlarge photo' }).click();
  const viewer = page.getByRole('dialog', { name: 'Enlarge photo' });
  await expect(viewer.getByText('1/5')).toBeVisible();
  // The arrow key below works without a click only because the slider takes the focus on opening.
  await expect(viewer.getByRole('slider')).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(viewer.getByText('2/5')).toBeVisible();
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

  // Starts the swipe at the height of the message, wherever the sheet has put it, and drags down
  // to close it. The box is null if the element isn't rendered, hence the fallback.
  const { y = 0 } = (await added.boundingBox()) ?? {};
  await performTouchGesture(page, [
    { x: 60, y },
    { x: 60, y: 800 },
  ]);
  await expect(added).toBeHidden();
});

test('pinching zooms a photo, which can then be panned without changing to the next one', async ({
  page,
}) => {
  await page.goto(`/shop/product?productId=${skuOf('armchair', 'rust')}`);
  await page.getByRole('button', { name: 'Enlarge photo' }).click();
  const viewer = page.getByRole('dialog', { name: 'Enlarge photo' });
  // Without an image, the width of 0 lets the polls go on trying instead of throwing.
  const getImageBox = async () =>
    (await viewer.locator('img').first().boundingBox()) ?? { x: 0, width: 0 };
  // 390 is the width of the configured viewport, so the photo fills it without zoom.
  await expect.poll(async () => (await getImageBox()).width).toBe(390);

  // The fingers go from 20 to 160 pixels apart. The check asks only for more than 1000 pixels of
  // width, not for the full factor of 8.
  await moveFingers(page, [190, 120], [210, 280]);
  await expect.poll(async () => (await getImageBox()).width).toBeGreaterThan(1000);
  const { x } = await getImageBox();
  await moveFingers(page, [300, 100]);
  // The finger moves 200 pixels to the left; 150 leaves some tolerance. The counter must stay at
  // the first photo.
  await expect.poll(async () => (await getImageBox()).x).toBeLessThan(x - 150);
  await expect(viewer.getByText('1/4')).toBeVisible();

  // Two quick taps at the same point reset the zoom.
  await page.touchscreen.tap(200, 400);
  await page.touchscreen.tap(200, 400);
  await expect.poll(async () => (await getImageBox()).width).toBe(390);
  // The same movement that panned the zoomed photo now turns to the next one.
  await moveFingers(page, [300, 100]);
  await expect(viewer.getByText('2/4')).toBeVisible();
});

/** Moves fingers horizontally across the middle of the screen. */
const moveFingers = (page: Page, ...fingers: [from: number, to: number][]) =>
  performTouchGesture(
    page,
    ...fingers.map(([from, to]): [Point, Point] => [
      { x: from, y: 400 },
      { x: to, y: 400 },
    ]),
  );
