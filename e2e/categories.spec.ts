import type { Page } from '@playwright/test';

import { button, title } from './page';
import { expect, test } from './fixtures';

const department = (page: Page, name: string) => page.getByRole('tab', { name });

test('from a department to a list and back to the same department', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Categories').click();
  await expect(department(page, 'Living Room')).toHaveAttribute('aria-selected', 'true');
  await department(page, 'Décor & Lighting').click();
  await button(page, 'Table Lamps').click();
  await expect(title(page, 'Table Lamps')).toBeVisible();
  await expect(button(page, 'Pebble Ceramic Table Lamp, Sage').first()).toBeVisible();

  await page.goBack();
  await expect(department(page, 'Décor & Lighting')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Lighting').click();
  await expect(button(page, 'Table Lamps')).toBeHidden();

  await department(page, 'Summer Sale').click();
  await expect(title(page, 'Shop by discount')).toBeVisible();
});

test('departments come back with the service', async ({ page, backend }) => {
  await page.goto('/');
  await expect(title(page, 'Shop by category')).toBeVisible();
  backend.faults.set({ service: 'content', kind: 'down' });
  await button(page, 'Categories').click();
  const retry = button(page, 'Try again');
  await expect(retry).toBeVisible();
  backend.faults.clear();
  await retry.click();
  await expect(department(page, 'Bedroom')).toBeVisible();
});
