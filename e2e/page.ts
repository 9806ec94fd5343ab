import { expect, type Locator, type Page } from '@playwright/test';

/** Parts of a page by the whole of their name, as screen readers tell it. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
export const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Presses a field and types into it: unlike `fill` alone, it waits for what still covers the field. */
export async function type(field: Locator, text: string) {
  await field.click();
  await field.fill(text);
}

/**
 * Turns the wheel until something far down a list is there, brings it into view, and lets the list
 * come to rest. Rows that load late may push it on, or the wheel past it.
 */
export async function scrollTo(page: Page, wanted: Locator) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    if (await wanted.count()) await wanted.scrollIntoViewIfNeeded({ timeout: 500 });
    else await page.mouse.wheel(0, 600);
    await expect(wanted).toBeInViewport({ ratio: 0.9, timeout: 200 });
  }).toPass({ intervals: [100] });
  await page.waitForTimeout(500);
}

export interface Point {
  x: number;
  y: number;
}

/** Moves fingers over the screen, each from one point to another. */
export async function performTouchGesture(page: Page, ...fingers: [from: Point, to: Point][]) {
  const browser = await page.context().newCDPSession(page);
  const put = (type: 'touchStart' | 'touchMove', way: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: fingers.map(([from, to], id) => ({
        id,
        x: from.x + (to.x - from.x) * way,
        y: from.y + (to.y - from.y) * way,
      })),
    });
  await put('touchStart', 0);
  for (let step = 1; step <= 10; step += 1) await put('touchMove', step / 10);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/**
 * Taps twice, as fast as a finger does for the page, whatever the machine is busy with. Between the
 * taps the page has a moment to change.
 */
export async function doubleTap(page: Page, { x, y }: Point) {
  const browser = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  for (const after of [0, 0.15]) {
    const touch = (type: 'touchStart' | 'touchEnd', held: number) =>
      browser.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: type === 'touchStart' ? [{ x, y }] : [],
        timestamp: start + after + held,
      });
    await touch('touchStart', 0);
    await touch('touchEnd', 0.03);
    await page.waitForTimeout(120);
  }
}
