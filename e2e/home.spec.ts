import type { Page } from '@playwright/test';

import { button, title } from './page';
import { expect, test } from './fixtures';

async function pullToRefresh(page: Page) {
  await button(page, 'Search').hover();
  await page.mouse.move(200, 120);
  await page.mouse.down();
  await page.mouse.move(200, 700, { steps: 10 });
  await page.mouse.up();
}

test('pull-to-refresh updates the home page, and keeps it if the request fails', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await expect(title(page, 'Shop by category')).toBeInViewport();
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

test('going back from one landing page to another restores its rows and title', async ({
  page,
}) => {
  await page.goto('/ae/en/landing/better-sleep');
  await expect(title(page, 'Better Sleep')).toBeVisible();
  await button(page, 'Summer Sale').click();
  await expect(title(page, 'Shop by discount')).toBeVisible();
  await expect(page).toHaveTitle('Summer Sale');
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
    await expect(button(page, 'Sofas')).toBeVisible();
    await expect(page.getByPlaceholder('Please enter your mobile here')).toBeHidden();
  });
});
