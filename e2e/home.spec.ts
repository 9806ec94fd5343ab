/*
 * Tests the home and landing pages: refreshing by touch, selecting text, going back, and
 * dismissing or completing prompts. Content changes are simulated by rewriting the backend's
 * responses in a route, and failures by setting a fault on the backend itself. Prompts that depend
 * on time are either awaited or reached by moving a fake clock forward.
 */
import type { Page } from '@playwright/test';

import { button, performTouchGesture, title } from './page';
import { expect, test } from './fixtures';

async function pullToRefresh(page: Page) {
  // A gesture made of coordinates has no element to wait for. Hovering first makes Playwright wait
  // until the button can receive pointer events. The finger then moves 580 pixels down, from y =
  // 120 to y = 700.
  await button(page, 'Search').hover();
  await performTouchGesture(page, [
    { x: 200, y: 120 },
    { x: 200, y: 700 },
  ]);
}

test('pull-to-refresh updates the home page, and keeps it if the request fails', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await expect(title(page, 'Shop by category')).toBeInViewport();
  // Added after the first load, so that only the refresh gets the new heading. The old and the new
  // content can then be told apart.
  await page.route('**/content/graphql', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('Shop by category', 'Everything for Eid');
    await route.fulfill({ response, body });
  });

  await pullToRefresh(page);
  await expect(title(page, 'Everything for Eid')).toBeVisible();
  await expect(title(page, 'Shop by category')).toBeHidden();

  backend.faults.set({ service: 'content', kind: 'down' });
  await pullToRefresh(page);
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await expect(title(page, 'Everything for Eid')).toBeVisible();
});

test('text can be selected with the mouse', async ({ page }) => {
  await page.goto('/');
  const heading = title(page, 'Shop by category');
  await heading.hover();
  // The hover above has scrolled the heading into view, so the box isn't null and its coordinates
  // can be used for the mouse. The drag runs from just below the top left corner to just above the
  // bottom right one.
  const { x, y, width, height } = (await heading.boundingBox())!;
  await page.mouse.move(x, y + 2);
  await page.mouse.down();
  await page.mouse.move(x + width, y + height - 2, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toContain('by category');
});

test('going back from one landing page to another restores its rows and title', async ({
  page,
}) => {
  await page.goto('/ae/en/landing/better-sleep');
  await expect(title(page, 'Better Sleep')).toBeVisible();
  await button(page, 'Summer Sale').click();
  await expect(title(page, 'Shop by discount')).toBeVisible();
  await expect(page).toHaveTitle('Summer Sale');
  // Ensures that the old rows are gone. Otherwise, finding them after going back would prove
  // nothing.
  await expect(title(page, 'Mattresses')).toBeHidden();

  await page.goBack();
  await expect(page).toHaveTitle('Better Sleep');
  await expect(title(page, 'Mattresses')).toBeAttached();
  await expect(title(page, 'Shop by discount')).toBeHidden();
});

test('the sign-in prompt can be dismissed', async ({ page }) => {
  await page.goto('/');
  const prompt = page.getByText('Sign in to see personalized deals.');
  await expect(prompt).toBeInViewport({ timeout: 15_000 });
  await button(page, 'Close').click();
  await expect(prompt).toBeHidden();
});

test.describe('in Bahrain', () => {
  test.use({ locale: 'en-BH' });

  test('the contact details prompt appears only once', async ({ page }) => {
    // The clock must be installed before the page loads, so that the timers of the app use it.
    await page.clock.install();
    await page.goto('/');
    await button(page, 'Bahrain').click();
    await expect(title(page, 'Shop by category')).toBeVisible();
    await page.clock.fastForward(25_000);
    await page.getByPlaceholder('Please enter your mobile here').fill('36001234');
    await page.getByPlaceholder('Please enter your email here').fill('lina@mail.com');
    await button(page, 'SUBMIT').click();
    await expect(page.getByText('Thank you for sharing your details')).toBeVisible();

    await page.reload();
    await expect(title(page, 'Shop by category')).toBeVisible();
    await page.clock.fastForward(25_000);
    // Shows that the page is rendered. On an empty page, the check for the hidden prompt would
    // pass as well.
    await expect(button(page, 'Sofas')).toBeVisible();
    await expect(page.getByPlaceholder('Please enter your mobile here')).toBeHidden();
  });
});
