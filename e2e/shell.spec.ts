import { button, doubleTap, title } from './page';
import { expect, test } from './fixtures';

test.describe('in Bahrain', () => {
  test.use({ locale: 'en-BH' });

  test('the selected country is remembered', async ({ page }) => {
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

test('a reload keeps the current tab and the browser history', async ({ page }) => {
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

test('a screen without a URL closes on reload, and isn’t left in the browser history', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Me').click();
  await button(page, /^Country/).click();
  await expect(page.getByRole('heading', { name: 'Select your country' })).toBeVisible();
  await page.reload();
  await expect(title(page, 'My Account')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/');
});

test('the second tap of a double tap doesn’t reach the screen that opens', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Sofas').tap({ trial: true });
  const { x = 0, y = 0 } = (await button(page, 'Sofas').boundingBox()) ?? {};
  await doubleTap(page, { x: x + 20, y: y + 20 });
  await expect(page.getByRole('heading', { name: 'Sofas' })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/shop\/products\?/);
});

test.describe('in Arabic', () => {
  test.use({ locale: 'ar-AE' });

  test('the tab bar runs from right to left', async ({ page }) => {
    await page.goto('/');
    const firstTab = await button(page, 'الرئيسية').boundingBox();
    const lastTab = await button(page, 'حسابي').boundingBox();
    expect(firstTab?.x).toBeGreaterThan(lastTab?.x ?? Infinity);
  });
});

test('Escape and the back button close only the topmost overlay', async ({ page }) => {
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
  await page.goBack();
  await expect(sheet).toBeHidden();
  await expect(page).toHaveURL('/shop/account');

  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await sheet.getByRole('button', { name: 'Close' }).click();
  // Goes back while the sheet is still closing.
  await page.goBack();
  await expect(page).toHaveURL('/');
});

test('a message is shown while the device is offline', async ({ page, context }) => {
  await page.goto('/');
  await expect(button(page, 'Home')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('No Internet connection')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('No Internet connection')).toBeHidden();
});

test('browsers don’t prompt for an app update', async ({ page }) => {
  await page.route('**/content/graphql', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(/("minimalVersion(V2)?"):"[^"]+"/g, '$1:"99.0.0"');
    await route.fulfill({ response, body });
  });
  // Its home page has a further prompt.
  await page.addInitScript(() => localStorage.setItem('countryCode', 'om'));
  await page.goto('/');
  await expect(button(page, 'Sofas')).toBeVisible();
  await expect(page.getByText(/update/i)).toBeHidden();
});

test('a Windows contrast theme highlights the selected tab', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await page.goto('/');
  const getColor = (name: string) =>
    button(page, name).evaluate((element) => getComputedStyle(element).backgroundColor);
  expect(await getColor('Home')).not.toBe(await getColor('Cart'));
});
