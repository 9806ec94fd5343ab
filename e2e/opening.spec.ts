import { expect, test } from './shop';

test('the app opens', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Velmora Home').first()).toBeVisible();
});
