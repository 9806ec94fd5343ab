import { completeSignIn, signIn } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

test('the app starts', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveTitle('Velmora Home');
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();
});

for (const { name, chunk } of [
  { name: 'screen', chunk: /\/CategoriesScreen-.*\.js$/ },
  { name: 'common', chunk: /\/__common-.*\.js$/ },
]) {
  test(`"Try again" reloads the ${name} chunk after a failed request`, async ({ page }) => {
    await page.route(chunk, (route) => route.abort());
    await page.goto('/shop/categories');
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    await expect(tryAgain).toBeVisible();

    await page.unroute(chunk);
    await tryAgain.click();
    await expect(page.getByRole('tab', { name: 'Living Room' })).toBeVisible();
  });
}

test('if a release has removed a chunk, the app reloads and opens the requested screen', async ({
  page,
}) => {
  let isOutdated = true;
  await page.route(/\/PdpScreen-.*\.js$/, (route) =>
    isOutdated ? route.fulfill({ status: 404 }) : route.continue(),
  );
  await page.goto('/');
  await button(page, 'Sofas').first().click();
  const product = button(page, 'Alba 3-Seater Fabric Sofa, Sand');
  await expect(product).toBeVisible();

  await page.route('/', async (route) => {
    const latestPage = await (await route.fetch()).text();
    isOutdated = false;
    await route.fulfill({ body: latestPage.replace(/index-\w{32}/, `index-${'0'.repeat(32)}`) });
  });
  await product.click();
  await expect(page.getByRole('radio', { name: 'Teal' })).toBeVisible();
  await expect(page).toHaveURL(/\/shop\/product\?/);
});

test('the app works if the browser blocks storage, its language is invalid and the clock is wrong', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const block = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    Object.defineProperty(window, 'localStorage', { get: block, configurable: true });
    Object.defineProperty(window, 'sessionStorage', { get: block, configurable: true });
    Object.assign(IDBFactory.prototype, { open: block });
    Object.assign(LockManager.prototype, { request: block });
    Object.defineProperty(navigator, 'language', { value: 'C' });
    const getTime = Date.now;
    Date.now = () => getTime() + 5 * 60 * 60_000;
  });
  await page.goto('/');
  for (const name of ['UAE', 'Me', 'SIGN IN OR SIGN UP']) await button(page, name).click();
  await completeSignIn(page, 'noor@example.com');
  await expect(button(page, 'Orders')).toBeVisible();
});

test('customers can sign in if the browser can’t store encryption keys', async ({ page }) => {
  await page.addInitScript(() => {
    const { add } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.add = function (value, key) {
      if (value instanceof CryptoKey) throw new DOMException('Unsupported', 'DataCloneError');
      return add.call(this, value, key);
    };
  });
  await signIn(page, 'noor@example.com');
});
