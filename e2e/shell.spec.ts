import { button, doubleTap } from './page';
import { expect, test } from './fixtures';

test.describe('a phone from Bahrain', () => {
  test.use({ locale: 'en-BH' });

  test('chooses a country once, and finds it again', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('heading', { name: 'Select your country' })).toBeVisible();
    await button(page, 'Bahrain').click();
    for (const name of ['Home', 'Categories', 'Cart', 'Wishlist', 'Me']) {
      await expect(button(page, name)).toBeVisible();
    }

    await page.reload();
    await expect(button(page, 'Wishlist')).toBeVisible();
  });
});

test('keeps its place through a reload, and walks back', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Categories').click();
  await expect(page).toHaveURL('/shop/categories');

  await page.reload();
  await expect(button(page, 'Home')).toBeVisible();
  await expect(page).toHaveURL('/shop/categories');
  await page.goBack();
  await expect(page).toHaveURL('/');
  await expect(button(page, 'Home')).toBeVisible();
});

test('a double tap opens what was tapped, and nothing on the screen that comes', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Sofas').tap({ trial: true });
  const { x = 0, y = 0 } = (await button(page, 'Sofas').boundingBox()) ?? {};
  await doubleTap(page, { x: x + 20, y: y + 20 });
  await expect(page.getByRole('heading', { name: 'Sofas' })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/shop\/products\?/);
});

test.describe('a phone in Arabic', () => {
  test.use({ locale: 'ar-AE' });

  test('reads from right to left', async ({ page }) => {
    await page.goto('/');
    const home = await button(page, 'الرئيسية').boundingBox();
    const account = await button(page, 'حسابي').boundingBox();
    expect(home?.x).toBeGreaterThan(account?.x ?? Infinity);
  });
});

test('Escape and going back close what is on top, and nothing under it', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Me').click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  const sheet = page.getByRole('dialog', { name: 'Sign In or Sign up' });
  await sheet.getByRole('textbox').fill('layla@example.com');
  await page.keyboard.press('Enter');
  await sheet.getByRole('button', { name: 'Forgot Your password?' }).click();
  await sheet.getByPlaceholder('Email').fill('layla@example.com');
  await page.keyboard.press('Enter');
  const notice = page.getByRole('dialog', { name: 'Velmora Home' });
  await expect(notice).toBeVisible();

  await page.keyboard.press('Escape');
  await expect(notice).toBeHidden();
  await expect(sheet).toBeVisible();
  // The page stays, so there is no navigation to wait for.
  void page.goBack().catch(() => {});
  await expect(sheet).toBeHidden();
  await expect(page).toHaveURL('/shop/account');

  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await sheet.getByRole('button', { name: 'Close' }).click();
  // It is still on its way out.
  await page.goBack();
  await expect(page).toHaveURL('/');
});

test('tells while there is no connection', async ({ page, context }) => {
  await page.goto('/');
  await expect(button(page, 'Home')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('No Internet connection')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('No Internet connection')).toBeHidden();
});

test.describe('an old app', () => {
  test.use({ hasSplashVideo: false });

  test('sends a version that the shop no longer serves to the store', async ({ page, context }) => {
    await page.route('**/content/graphql', async (route) => {
      const response = await route.fetch();
      const settings = await response.text();
      const body = settings.replaceAll('"minimalVersionV2":"1.0.0"', '"minimalVersionV2":"99.0.0"');
      await route.fulfill({ response, body });
    });
    await page.goto('/');
    const [store] = await Promise.all([
      context.waitForEvent('page'),
      page.getByRole('button', { name: 'UPDATE NOW' }).click(),
    ]);
    expect(store.url()).toContain('/web/');
    await page.keyboard.press('Escape');
    await expect(page.getByText('Time for an update')).toBeVisible();
  });
});
