import { button } from './page';
import { expect, test } from './fixtures';

test('the app opens', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveTitle('Velmora Home');
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();
});

for (const { what, part } of [
  { what: 'a page', part: /\/CategoriesScreen-.*\.js$/ },
  { what: 'the shop', part: /\/__common-.*\.js$/ },
]) {
  test(`${what} that cannot be loaded can be asked for again`, async ({ page }) => {
    await page.route(part, (route) => route.abort());
    await page.goto('/shop/categories');
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    await expect(tryAgain).toBeVisible();

    await page.unroute(part);
    await tryAgain.click();
    await expect(page.getByRole('tab', { name: 'Living Room' })).toBeVisible();
  });
}

test('a page from before the latest release begins anew where the shopper is', async ({ page }) => {
  let isOld = true;
  await page.route(/\/PdpScreen-.*\.js$/, (route) =>
    isOld ? route.fulfill({ status: 404 }) : route.continue(),
  );
  await page.goto('/');
  await button(page, 'Sofas').first().click();
  const product = button(page, 'Alba 3-Seater Fabric Sofa, Sand');
  await expect(product).toBeVisible();

  await page.route('/', async (route) => {
    const latest = await (await route.fetch()).text();
    isOld = false;
    await route.fulfill({ body: latest.replace(/index-\w{32}/, `index-${'0'.repeat(32)}`) });
  });
  await product.click();
  await expect(page.getByRole('radio', { name: 'Teal' })).toBeVisible();
  await expect(page).toHaveURL(/\/shop\/product\?/);
});
