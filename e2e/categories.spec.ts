import type { Page } from '@playwright/test';

import { button, title } from './page';
import { expect, test } from './fixtures';

const categoryTab = (page: Page, name: string) => page.getByRole('tab', { name });

test('going back from a product list restores the selected category', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Categories').click();
  await expect(categoryTab(page, 'Living Room')).toHaveAttribute('aria-selected', 'true');
  await categoryTab(page, 'Décor & Lighting').click();
  await button(page, 'Table Lamps').click();
  await expect(title(page, 'Table Lamps')).toBeVisible();
  await expect(button(page, 'Pebble Ceramic Table Lamp, Sage').first()).toBeVisible();

  await page.goBack();
  await expect(categoryTab(page, 'Décor & Lighting')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Lighting').click();
  await expect(button(page, 'Table Lamps')).toBeHidden();

  await categoryTab(page, 'Summer Sale').click();
  await expect(title(page, 'Shop by discount')).toBeVisible();
});

test('"Try again" reloads categories that failed to load', async ({ page, backend }) => {
  await page.goto('/');
  await expect(title(page, 'Shop by category')).toBeVisible();
  backend.faults.set({ service: 'content', kind: 'down' });
  await button(page, 'Categories').click();
  const retry = button(page, 'Try again');
  await expect(retry).toBeVisible();
  backend.faults.clear();
  await retry.click();
  await expect(categoryTab(page, 'Bedroom')).toBeVisible();
});
