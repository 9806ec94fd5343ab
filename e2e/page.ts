import { expect, type Locator, type Page } from '@playwright/test';

/** Finds elements by their full accessible name. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
export const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Unlike `fill` alone, waits until nothing covers the field. */
export async function type(field: Locator, text: string) {
  await field.click();
  await field.fill(text);
}

/**
 * Scrolls down a lazy-loaded list until the target is in view and the list has settled. Retries,
 * because rows above the target may still change their height.
 */
export async function scrollTo(page: Page, target: Locator) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    if (await target.count()) await target.scrollIntoViewIfNeeded({ timeout: 500 });
    else await page.mouse.wheel(0, 600);
    await expect(target).toBeInViewport({ ratio: 0.9, timeout: 200 });
  }).toPass({ intervals: [100] });
  await page.waitForTimeout(500);
}

export interface Point {
  x: number;
  y: number;
}

/**
 * Moves one or more fingers, each from one point to another. They rest before they’re lifted, so that the
 * result doesn’t depend on the speed, which varies with the machine’s load.
 */
export async function performTouchGesture(page: Page, ...fingers: [from: Point, to: Point][]) {
  const protocol = await page.context().newCDPSession(page);
  const dispatch = (type: 'touchStart' | 'touchMove', progress: number) =>
    protocol.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: fingers.map(([from, to], id) => ({
        id,
        x: from.x + (to.x - from.x) * progress,
        y: from.y + (to.y - from.y) * progress,
      })),
    });
  await dispatch('touchStart', 0);
  for (let step = 1; step <= 10; step += 1) await dispatch('touchMove', step / 10);
  await page.waitForTimeout(100);
  await protocol.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/**
 * Taps twice with explicit timestamps, so that a slow machine doesn’t turn a double tap into two
 * single ones. The page can update between the taps.
 */
export async function doubleTap(page: Page, { x, y }: Point) {
  const protocol = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  for (const delay of [0, 0.15]) {
    const touch = (type: 'touchStart' | 'touchEnd', duration: number) =>
      protocol.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: type === 'touchStart' ? [{ x, y }] : [],
        timestamp: start + delay + duration,
      });
    await touch('touchStart', 0);
    await touch('touchEnd', 0.03);
    await page.waitForTimeout(120);
  }
}
