import { completeSignIn } from './customer';
import { expect, test } from './fixtures';
import { button } from './page';

const armchair = 'Noor Accent Armchair, Mustard';

test('a shared link opens the product', async ({ page, context, baseURL }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'], { origin: baseURL });
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: armchair }).first().click();
  await page.getByRole('button', { name: 'Share' }).click();
  await expect(page.getByText('Link copied')).toBeVisible();

  const link = await page.evaluate<string>('navigator.clipboard.readText()');
  const friend = await context.newPage();
  await friend.goto(link);
  await expect(friend.getByRole('heading', { name: armchair })).toBeVisible();
});

test('a product opened from a list has all its sections, also after a reload', async ({ page }) => {
  const sections = ['10% off your order', 'Product details', 'Description', 'Care and returns'];
  await page.goto('/ae/en/furniture/bedroom/beds');
  for (const isCached of [false, true]) {
    if (isCached) await page.reload();
    await button(page, 'Layla Upholstered Bed, Oatmeal').click();
    for (const section of sections) await expect(button(page, section)).toBeVisible();
    await expect(page.getByText('Solid wood, woven fabric')).toBeVisible();
    await expect(page.getByText('5 years')).toBeVisible();
    await expect(page.getByText('Rotate it to see it from every angle.')).toBeVisible();
    await page.goBack();
  }
});

test('a product is added to the wishlist after a guest signs in', async ({ page }) => {
  await page.goto('/shop/product?productId=10310');
  await page.getByRole('button', { name: 'Add to wishlist' }).first().click();
  await completeSignIn(page);

  const saved = page.getByRole('button', { name: 'Remove from wishlist' }).first();
  await expect(saved).toBeVisible();
  await page.reload();
  await expect(saved).toBeVisible();
});

test('a link fetches its product only once', async ({ page }) => {
  const requests: string[] = [];
  page.on('request', (request) => {
    if (request.postData()?.includes('getProductDetailForMobile')) requests.push(request.url());
  });
  await page.goto('/shop/product?productId=10310');
  await page.getByRole('button', { name: 'ADD TO CART', exact: true }).click({ trial: true });
  expect(requests).toHaveLength(1);
});
