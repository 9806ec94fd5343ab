import { allProducts } from '../backend/shop/catalogue';
import { deferredLinks, collectedEvents } from '../backend/shop/collectedEvents';
import { expect, test } from './fixtures';

const home = { name: 'Home', exact: true };

test('a link from a mail opens its product, once, and counts for the campaign', async ({
  page,
  backend,
}) => {
  const [product] = allProducts(backend.shop);
  await page.goto(`/om/en/p/${product?.urlKey}?utm_source=mail&utm_campaign=spring`);
  await expect(page).toHaveURL(new RegExp(`/shop/product\\?urlKey=.*${product?.urlKey}`));

  await page.goBack();
  await expect(page.getByRole('button', home)).toBeVisible();
  await expect
    .poll(() => JSON.stringify(collectedEvents(backend.shop).get('analytics')))
    .toContain('"campaign":"spring"');
});

test.describe('a phone from Bahrain', () => {
  test.use({ locale: 'en-BH' });

  test('follows a link as soon as there is a country', async ({ page }) => {
    await page.goto('/bh/en/landing/new-season');
    await page.getByRole('button', { name: 'Bahrain' }).click();
    await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
  });
});

test('a page of the web site opens beside the shop', async ({ page, context }) => {
  const opened = context.waitForEvent('page');
  await page.goto('/ae/en/privacy-policy');
  await expect((await opened).getByRole('heading', { level: 1 })).toHaveText('Privacy');
  await expect(page.getByRole('button', home)).toBeVisible();
});

test('an advert that brought the app leads to its page', async ({ page, backend }) => {
  const deferredLink = 'dovuziroroz://app/ae/en/landing/new-season';
  deferredLinks(backend.shop).push({ campaign: 'spring', deferredLink });
  await page.goto('/');
  await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
});

test('an advert opens its page in a browser too', async ({ page }) => {
  await page.goto('/go/ae/en/landing/new-season/?adj_adgroup=spring#top');
  await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
});

test('the way back leads over the list after a reload, too', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sofas' }).first().click();
  await page.getByRole('button', { name: /^Alba/ }).first().click();
  await expect(page).toHaveURL(/\/shop\/product/);

  await page.reload();
  await page.getByRole('button', { name: 'Back' }).first().click();
  await expect(page).toHaveURL(/\/shop\/products\?/);
  await expect(page.getByRole('button', { name: /^Alba/ }).first()).toBeVisible();
});
