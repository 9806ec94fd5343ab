/*
 * Checks that the start page loads with its title and Home button.
 */
import { expect, test } from './shop';

test('the app opens', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveTitle('Velmora Home');
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();
});
