import { button, title } from './page';
import { expect, test } from './fixtures';

test('going back from a list restores the scroll position of the home page', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Sofas').click();
  await expect(title(page, 'Sofas')).toBeVisible();
  await expect(button(page, 'Alba 3-Seater Fabric Sofa, Sand').first()).toBeVisible();
  await page.goBack();

  const row = title(page, 'Bestsellers').locator('..');
  await row.scrollIntoViewIfNeeded();
  await row.getByRole('button', { name: 'View All' }).click();
  await expect(page).toHaveURL(/products.*=bestsellers/);
  await page.goBack();
  await expect(row).toBeInViewport();
});

test.describe('in Arabic', () => {
  test.use({ locale: 'ar-AE' });

  test('rows start on the right', async ({ page }) => {
    await page.goto('/');
    const first = await button(page, 'كنب').boundingBox();
    const second = await button(page, 'السفرة').boundingBox();
    expect(first?.x).toBeGreaterThan(300);
    expect(second?.x).toBeLessThan(first?.x ?? 0);
  });
});
